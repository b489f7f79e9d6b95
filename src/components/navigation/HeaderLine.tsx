import { getDefaultHeaderHeight } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { HeadLeft } from './HeadLeft';

/**
 * The top of a page that has no header: the way back, and what follows it. As high as a header, so that the arrow stays
 * where it is from one page to the next.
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
