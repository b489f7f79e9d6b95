import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from '#/settings';
import { deviceFullScreenHeight, deviceWidth } from '#/theme';

/** Turns its content, so that it runs along the phone's long side while the app stays upright. */
export function Sideways({ children }: { children: ReactNode }) {
  // Below a header there is less room.
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.frame}>
      <View style={[styles.body, { width: Math.min(LONG_SIDE, room) }]}>{children}</View>
    </View>
  );
}

/** Without what the system's own bars take of it. */
const LONG_SIDE = deviceFullScreenHeight - (settings.os === 'android' ? 60 : 90);

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#fff' },
  body: {
    height: deviceWidth,
    backgroundColor: '#fff',
    transform: [{ rotate: '90deg' }],
  },
});
