import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { SearchBar } from '#/kit';
import { px } from '#/theme';

/** A search in place of the screen's header, first in a `Container` without one. */
export const SearchHeader = (search: ComponentProps<typeof SearchBar>) => (
  <View style={styles.header}>
    <HeadLeft isBottomTab />
    <SearchBar {...search} style={{ flex: 1 }} />
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: px(48), paddingHorizontal: px(16) },
});
