import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from '#/settings';
import { deviceFullScreenHeight, deviceWidth } from '#/theme';

/** Shows its content in landscape while the app stays in portrait. */
export function Landscape({ children }: { children: ReactNode }) {
  // Below a header there is less room.
  const [availableHeight, setAvailableHeight] = useState(Number.POSITIVE_INFINITY);
  return (
    <View onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)} style={styles.frame}>
      <View style={[styles.body, { width: Math.min(LONG_SIDE, availableHeight) }]}>{children}</View>
    </View>
  );
}

/** The phone's height without the system's bars. */
const LONG_SIDE = deviceFullScreenHeight - (settings.os === 'android' ? 60 : 90);

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#fff' },
  body: {
    height: deviceWidth,
    backgroundColor: '#fff',
    transform: [{ rotate: '90deg' }],
  },
});
