import { memo, type ReactNode, startTransition, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { useHandler } from '#/kit/useHandler';
import { px, themeColors } from '#/theme';
import { createTurns } from './turns';
import { useMouseDrag } from './useMouseDrag';

type Props = {
  labels: readonly string[];
  /** The chosen row. */
  index: number;
  /** Hears every row that passes the middle, so that a value taken from a turning wheel is the one in sight. */
  onTurn: (index: number) => void;
  /** What the wheel is about, for those who can't see it. */
  name?: string;
  rowHeight?: number;
  height?: number;
  /** Its part of the width, where others stand beside it. */
  share?: number;
  renderRow?: RenderRow;
};

type RenderRow = (row: number, isChosen: boolean) => ReactNode;

export const ROW_HEIGHT = px(44);

/** One column of rows. It turns by touch, mouse and mouse wheel, and stops with a row in its middle. */
export function Wheel({
  labels,
  index,
  onTurn,
  name,
  rowHeight = ROW_HEIGHT,
  height = 5 * rowHeight,
  share = 1,
  renderRow,
}: Props) {
  const list = useRef<ScrollViewInstance>(null);
  const [start] = useState({ x: 0, y: index * rowHeight });
  const turned = useHandler(onTurn);
  const [turns] = useState(() =>
    createTurns({
      scrollTo: (row) => list.current?.scrollTo({ y: row * rowHeight, animated: false }),
      onTurn: turned,
    }),
  );
  useLayoutEffect(() => turns.update(index, labels.length), [turns, index, labels.length]);
  useEffect(() => turns.stop, [turns]);
  useMouseDrag(list);
  const hasAllRows = useLater();
  // Not `snapToInterval`: an Android cuts it to whole pixels, and would stop between two years.
  const stops = useMemo(
    () => Array.from({ length: labels.length }, (_, row) => row * rowHeight),
    [labels.length, rowHeight],
  );

  return (
    <ScrollView
      ref={list}
      role="radiogroup"
      aria-label={name}
      nestedScrollEnabled
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      snapToOffsets={stops}
      decelerationRate="fast"
      contentOffset={start}
      scrollEventThrottle={16}
      onScroll={(event) => turns.follow(event.nativeEvent.contentOffset.y / rowHeight)}
      style={[styles.wheel, { flex: share, height }]}
      contentContainerStyle={{ paddingVertical: (height - rowHeight) / 2 }}
    >
      {labels.map((label, row) => (
        <Row
          // biome-ignore lint/suspicious/noArrayIndexKey: two rows may have one label, and none moves
          key={row}
          row={row}
          label={label}
          height={rowHeight}
          isChosen={row === index}
          isDrawn={hasAllRows || Math.abs(row - index) < 8}
          onChoose={turns.choose}
          renderRow={renderRow}
        />
      ))}
    </ScrollView>
  );
}

/** A wheel of years is long: the rows in sight come first, the others once the sheet around them has arrived. */
function useLater() {
  const [isLater, setIsLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setIsLater(true)), 300);
    return () => clearTimeout(timer);
  }, []);
  return isLater;
}

type RowProps = {
  row: number;
  label: string;
  height: number;
  isChosen: boolean;
  isDrawn: boolean;
  onChoose: (row: number) => void;
  renderRow?: RenderRow;
};

/** Remembered, because a wheel has a hundred rows and a turn changes two. */
const Row = memo(function Row({ row, label, height, isChosen, isDrawn, onChoose, renderRow }: RowProps) {
  if (!isDrawn) return <View style={[styles.row, { height }]} />;
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      activeOpacity={1}
      onPress={() => onChoose(row)}
      style={[styles.row, { height }]}
    >
      {renderRow?.(row, isChosen) ?? (
        <Text numberOfLines={1} variant="p0" style={{ color: isChosen ? themeColors.gray500 : themeColors.gray300 }}>
          {label}
        </Text>
      )}
    </Pressable>
  );
});

// The snapping of browsers, which don't know `snapToOffsets`.
const snapping = { wheel: { scrollSnapType: 'y mandatory' }, row: { scrollSnapAlign: 'center' } } as Record<
  string,
  ViewStyle
>;

const styles = StyleSheet.create({
  wheel: { ...snapping.wheel },
  row: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: px(4), ...snapping.row },
});
