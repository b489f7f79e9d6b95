import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#/kit';
import { px } from '#/theme';
import { TabButton } from './TabButton';

const EDGE = px(12);

type Props<Tab> = { tabs: readonly Tab[]; current: Tab; onChoose: (tab: Tab) => void };

/** Tabs in a row that scrolls, by itself too: the current tab stays visible, with those beside it. */
export function TabStrip<Tab extends { title: string }>({ tabs, current, onChoose }: Props<Tab>) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const places = useRef<Record<string, number>>({});
  const before = tabs[tabs.indexOf(current) - 1]?.title;
  useEffect(() => {
    const place = before === undefined ? undefined : places.current[before];
    strip.current?.scrollTo({ x: Math.max((place ?? 0) - EDGE, 0) });
  }, [before]);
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
              places.current[tab.title] = nativeEvent.layout.x;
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
