import { getDefaultHeaderHeight } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { HeadLeft } from './HeadLeft';

/**
 * The top line of a page without a header: the back button, and `children` beside it. It is as high as a header, so that the
 * arrow is in the same place on all pages.
 */
export function HeaderLine({ children }: { children?: ReactNode }) {
  const height = getDefaultHeaderHeight(useSafeAreaFrame(), false, 0);
  return (
    <View style={[styles.line, { height }]}>
      <HeadLeft />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center' } });
