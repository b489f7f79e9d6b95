import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { coverLastPress, DOUBLE_TAP } from './doubleTap';

/**
 * Blocks touches on content that has just appeared, for as long as a double tap takes: the second tap was meant for what was
 * there before. Covers its siblings, web views included. A new `key` starts it again.
 */
export function ArrivalCover() {
  const [hasArrived, setHasArrived] = useState(false);
  useLayoutEffect(coverLastPress, []);
  useEffect(() => {
    const timer = setTimeout(() => setHasArrived(true), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return !hasArrived && <View testID="arriving" collapsable={false} style={styles.cover} />;
}

// Workaround: on Android, react-native-gesture-handler lets gestures through a view without a background, so this one has an almost
// transparent one. Remove it when `shouldHandlerlessViewBecomeTouchTarget` no longer asks for a background.
const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,.004)' } });
