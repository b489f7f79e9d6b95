import { Image, StyleSheet, View } from 'react-native';
import type { Route, TabBarProps } from 'react-native-tab-view';
import { commonImages } from '#/assets/images/common';
import { Pressable, TabBar, Text } from '#/kit';
import { px, unitWidth } from '#/theme';

type Props<Tab extends Route> = TabBarProps<Tab> & {
  onOpenAll: () => void;
  /** Set if the categories have failed to load. */
  onRetry?: () => void;
};

/** Scrollable tabs as wide as their names, and a button that opens all categories. */
export const CategoryTabs = <Tab extends Route>({ onOpenAll, onRetry, ...bar }: Props<Tab>) => (
  <View style={styles.line}>
    <View style={styles.tabs}>
      <TabBar
        {...bar}
        scrollEnabled
        tabStyle={styles.tab}
        labelStyle={{ fontWeight: 'bold' }}
        indicatorStyle={{ width: 56 * unitWidth }}
      />
    </View>
    {onRetry && (
      <Pressable onPress={onRetry} style={styles.all}>
        <Text variant="p3" color="accentText">
          分类加载失败，点击重试
        </Text>
      </Pressable>
    )}
    <Pressable onPress={onOpenAll} style={styles.all}>
      <Image source={commonImages.typeIcon} style={styles.icon} />
      <Text variant="p3" color="gray300">
        分类
      </Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  tabs: { flex: 1 },
  tab: { width: 'auto', paddingHorizontal: px(12) },
  all: { flexDirection: 'row', alignItems: 'center', gap: px(4), paddingHorizontal: px(12) },
  icon: { width: px(16), height: px(16) },
});
