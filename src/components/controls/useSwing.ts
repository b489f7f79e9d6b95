import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';

type Timing = Pick<Animated.TimingAnimationConfig, 'duration' | 'delay' | 'easing'>;

/** An animated value that moves from `from` to `to` and back in a loop. Define `timing` outside of the component. */
export function useSwing(from: number, to: number, timing: Timing) {
  const [value] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const animateTo = (toValue: number) =>
      Animated.timing(value, { ...timing, toValue, useNativeDriver: nativeDriver });
    const animation = Animated.loop(Animated.sequence([animateTo(to), animateTo(from)]));
    animation.start();
    return () => animation.stop();
  }, [value, from, to, timing]);
  return value;
}
