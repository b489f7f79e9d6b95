/*
 * Renders a row of tabs and keeps the current one in view. Each tab's wrapper reports its position
 * on layout, and an effect scrolls to the tab before the current one. The parent owns the choice:
 * a press calls `onChoose`, and the strip moves once `current` has changed.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#/kit';
import { px } from '#/theme';
import { TabButton } from './TabButton';

const EDGE = px(12);

type Props<Tab> = { tabs: readonly Tab[]; current: Tab; onChoose: (tab: Tab) => void };

/** Tabs in a row that the user can scroll. It also scrolls by itself, to show the current tab and the tabs beside it. */
export function TabStrip<Tab extends { title: string }>({ tabs, current, onChoose }: Props<Tab>) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  // A ref and not state, since a new position needs no render.
  const positions = useRef<Record<string, number>>({});
  // For the first tab the index is -1, which gives undefined.
  const previousTitle = tabs[tabs.indexOf(current) - 1]?.title;
  useEffect(() => {
    const position = previousTitle === undefined ? undefined : positions.current[previousTitle];
    // Leaves a gap of `EDGE` before the previous tab: if that is 12, a tab at 100 gives 88. With
    // no known position the result would be -12, so it is raised to 0.
    strip.current?.scrollTo({ x: Math.max((position ?? 0) - EDGE, 0) });
  }, [previousTitle]);
  return (
    <View>
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.tabs}
      >
        {tabs.map((tab) => (
          <View
            key={tab.title}
            onLayout={({ nativeEvent }) => {
              // The position is relative to the scrolled content, so it can serve as a scroll
              // offset.
              positions.current[tab.title] = nativeEvent.layout.x;
            }}
          >
            <TabButton title={tab.title} active={tab === current} onPress={() => onChoose(tab)} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ tabs: { gap: px(8), paddingHorizontal: EDGE, paddingVertical: px(10) } });
