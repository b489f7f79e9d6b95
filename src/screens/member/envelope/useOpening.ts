import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';

export type Opening = ReturnType<typeof useOpening>;

/** The animation of an envelope: `opened` moves its flap, `contentMove` its card, both from 0 to 1. */
export function useOpening() {
  const [opened] = useState(() => new Animated.Value(0));
  const [contentMove] = useState(() => new Animated.Value(0));
  const [isOpened, setIsOpened] = useState(false);
  const start = () => {
    setIsOpened(true);
    Animated.parallel([
      Animated.timing(opened, {
        toValue: 1,
        duration: 800,
        easing: Easing.bezier(0.25, 0.1, 0.25, 1),
        useNativeDriver: nativeDriver,
      }),
      Animated.sequence([
        Animated.delay(400),
        Animated.spring(contentMove, { toValue: 1, damping: 12, stiffness: 100, useNativeDriver: nativeDriver }),
      ]),
    ]).start();
  };
  return { opened, contentMove, isOpened, start };
}
