import { getDefaultHeaderHeight } from '@react-navigation/elements';
import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { SearchBar } from '#/kit';
import { px } from '#/theme';

/** A search in place of the screen's header, and as high as one: first in a `Container` without one. */
export function SearchHeader(search: ComponentProps<typeof SearchBar>) {
  const height = getDefaultHeaderHeight(useWindowDimensions(), false, 0);
  return (
    <View style={[styles.header, { height }]}>
      <HeadLeft isBottomTab />
      <SearchBar {...search} style={{ flex: 1 }} />
    </View>
  );
}

const styles = StyleSheet.create({ header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: px(16) } });
