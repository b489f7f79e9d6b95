import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable, ScrollView } from '#/kit';
import { px, unitWidth } from '#/theme';

type Props = {
  titles: readonly string[];
  index: number;
  onPressTab: (index: number) => void;
  renderTitle: (title: string, isCurrent: boolean) => ReactNode;
  /** The line under the current title: a gradient. */
  line: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The columns' titles in a row that scrolls; the current one stays visible. */
export function ColumnStrip({ titles, index, onPressTab, renderTitle, line, style }: Props) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const xPosition = xPositionOf(titles, index);
  useEffect(() => strip.current?.scrollTo({ x: xPosition }), [xPosition]);
  return (
    <ScrollView
      ref={strip}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.row, style]}
    >
      {titles.map((title, tab) => (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: two columns may have one title
          key={tab}
          role="tab"
          aria-selected={tab === index}
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={() => onPressTab(tab)}
          style={styles.tab}
        >
          {renderTitle(title, tab === index)}
          <View style={styles.line}>{tab === index && line}</View>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/** The x position of a title, estimated from the length of those before it. */
const xPositionOf = (titles: readonly string[], index: number) =>
  (titles.slice(0, index).join('').length * 28 + index * 20) * unitWidth;

const styles = StyleSheet.create({
  row: { flexGrow: 1, alignItems: 'center' },
  tab: { alignItems: 'center', paddingHorizontal: 10 * unitWidth, marginRight: 16 * unitWidth },
  line: { width: px(32), height: px(4), borderRadius: px(3), marginTop: px(2), overflow: 'hidden' },
});
