import { Animated, StyleSheet, View } from 'react-native';
import { useSwing } from '#/components/controls/useSwing';
import { px } from '#/theme';

const COLOR = '#1A6DD5';
const LINE = px(2);

/** Shows over a camera's picture where to hold a code: dark around a square with marked corners and a moving line. */
export function ScanWindow({ side }: { side: number }) {
  return (
    <View style={styles.all}>
      <View style={styles.dark} />
      <View style={styles.middle}>
        <View style={styles.dark} />
        <View style={{ width: side, height: side, overflow: 'hidden' }}>
          <ScanLine distance={side - LINE} />
          <View style={[styles.corner, { top: 0, left: 0, borderTopWidth: LINE, borderLeftWidth: LINE }]} />
          <View style={[styles.corner, { top: 0, right: 0, borderTopWidth: LINE, borderRightWidth: LINE }]} />
          <View style={[styles.corner, { bottom: 0, left: 0, borderBottomWidth: LINE, borderLeftWidth: LINE }]} />
          <View style={[styles.corner, { bottom: 0, right: 0, borderBottomWidth: LINE, borderRightWidth: LINE }]} />
        </View>
        <View style={styles.dark} />
      </View>
      <View style={styles.dark} />
    </View>
  );
}

function ScanLine({ distance }: { distance: number }) {
  const translateY = useSwing(0, distance, timing);
  return <Animated.View style={[styles.line, { transform: [{ translateY }] }]} />;
}

const timing = { duration: 2000 };

const styles = StyleSheet.create({
  all: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  middle: { flexDirection: 'row' },
  dark: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  corner: { position: 'absolute', width: px(20), height: px(20), borderColor: COLOR },
  line: { height: LINE, backgroundColor: COLOR },
});
