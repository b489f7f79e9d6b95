import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { px, themeColors } from '#/theme';
import { ROW_HEIGHT } from './Wheel';

/** Puts wheels side by side, over the band that marks the chosen row. */
export function WheelBand({ children }: { children: ReactNode }) {
  return (
    <View style={styles.wheels}>
      <View style={styles.band} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: px(16), paddingBottom: px(8) },
  band: {
    position: 'absolute',
    left: px(12),
    right: px(12),
    top: 2 * ROW_HEIGHT,
    height: ROW_HEIGHT,
    borderRadius: px(8),
    backgroundColor: themeColors.gray50,
  },
});
