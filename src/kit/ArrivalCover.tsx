import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { coverLastPress, DOUBLE_TAP } from './doubleTap';

/**
 * Keeps touches from what has just come until it has arrived and a double tap's time is over: the second tap was meant
 * for what stood there before. It lies above its neighbours, web pages among them; another `key` covers them anew.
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

// An Android's gestures go through what has no colour at all.
const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,.004)' } });
