import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable, ScrollView, Text } from '#/kit';
import { unitWidth } from '#/theme';
import { TabCommendIcon } from './TabCommendIcon';

type Props = {
  routes: readonly { key: string; title: string }[];
  indexTab: number;
  onPressTab: (index: number) => void;
};

/** The tabs' titles in a scrollable row; the current title is larger, with a wave below it. */
export function TabBarCustom({ routes, indexTab, onPressTab }: Props) {
  const row = useRef<React.ComponentRef<typeof ScrollView>>(null);
  const lettersBefore = routes.slice(0, indexTab).reduce((sum, { title }) => sum + title.length, 0);
  const x = (lettersBefore * 28 + indexTab * 20) * unitWidth;
  useEffect(() => row.current?.scrollTo({ x, animated: true }), [x]);
  return (
    <ScrollView
      ref={row}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.titles}
    >
      {routes.map(({ key, title }, index) => {
        const isCurrent = index === indexTab;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => onPressTab(index)}
            style={styles.tab}
          >
            <Text color={isCurrent ? 'gray500' : 'gray400'} style={isCurrent ? styles.current : styles.title}>
              {title}
            </Text>
            {isCurrent && <TabCommendIcon width={40} height={15} />}
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  titles: { height: 100 * unitWidth, paddingLeft: 12 * unitWidth, paddingRight: 60 * unitWidth },
  tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 * unitWidth },
  title: { fontSize: 28 * unitWidth },
  current: { fontSize: 36 * unitWidth, fontWeight: 'bold' },
});
