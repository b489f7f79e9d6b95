import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from '#/settings';
import { deviceFullScreenHeight, deviceWidth } from '#/theme';

/** Turns its content, so that it runs along the phone's long side while the app stays upright. */
export function Sideways({ children }: { children: ReactNode }) {
  return (
    <View style={styles.frame}>
      <View style={styles.body}>{children}</View>
    </View>
  );
}

/** What the system's own bars take of the long side. */
const bars = settings.os === 'android' ? 60 : 90;

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#fff' },
  body: {
    width: deviceFullScreenHeight - bars,
    height: deviceWidth,
    backgroundColor: '#fff',
    transform: [{ rotate: '90deg' }],
  },
});
