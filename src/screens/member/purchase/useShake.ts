import { useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';

/** Shakes something sideways, to draw attention to it. */
export function useShake() {
  const [offset] = useState(() => new Animated.Value(0));
  const step = (toValue: number) => Animated.timing(offset, { toValue, duration: 50, useNativeDriver: nativeDriver });
  return { offset, start: () => Animated.sequence([10, -10, 10, 0].map(step)).start() };
}
