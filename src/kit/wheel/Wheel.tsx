import { memo, type ReactNode, startTransition, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { useStableCallback } from '#/kit/useStableCallback';
import { px, themeColors } from '#/theme';
import { createTurns } from './turns';
import { useMouseDrag } from './useMouseDrag';

type Props = {
  labels: readonly string[];
  /** The chosen row. */
  index: number;
  /** Called for every row that passes the middle, so that the value is right even while the wheel still turns. */
  onTurn: (index: number) => void;
  /** What screen readers call the wheel. */
  name?: string;
  rowHeight?: number;
  height?: number;
  /** Its part of the width, if there are other wheels beside it. */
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
  const reportTurn = useStableCallback(onTurn);
  const [turns] = useState(() =>
    createTurns({
      scrollTo: (row) => list.current?.scrollTo({ y: row * rowHeight, animated: false }),
      onTurn: reportTurn,
    }),
  );
  useLayoutEffect(() => turns.update(index, labels.length), [turns, index, labels.length]);
  useEffect(() => turns.stop, [turns]);
  useMouseDrag(list);
  const hasAllRows = useHasOpened();
  // Workaround: on Android, React Native rounds `snapToInterval` down to whole pixels, so the wheel would stop between two rows. Remove
  // it, and use `snapToInterval`, when React Native no longer rounds it.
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
          isRendered={hasAllRows || Math.abs(row - index) < 8}
          onChoose={turns.choose}
          renderRow={renderRow}
        />
      ))}
    </ScrollView>
  );
}

/** Whether the sheet around the wheel has opened: until then, a long wheel renders only the rows in sight. */
function useHasOpened() {
  const [hasOpened, setHasOpened] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setHasOpened(true)), 300);
    return () => clearTimeout(timer);
  }, []);
  return hasOpened;
}

type RowProps = {
  row: number;
  label: string;
  height: number;
  isChosen: boolean;
  isRendered: boolean;
  onChoose: (row: number) => void;
  renderRow?: RenderRow;
};

/** Memoized, because a wheel has a hundred rows and a turn changes two. */
const Row = memo(function Row({ row, label, height, isChosen, isRendered, onChoose, renderRow }: RowProps) {
  if (!isRendered) return <View style={[styles.row, { height }]} />;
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

// Workaround: react-native-web doesn't know `snapToOffsets`. Remove it when it does.
const snapping = { wheel: { scrollSnapType: 'y mandatory' }, row: { scrollSnapAlign: 'center' } } as Record<
  string,
  ViewStyle
>;

const styles = StyleSheet.create({
  wheel: { ...snapping.wheel },
  row: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: px(4), ...snapping.row },
});
