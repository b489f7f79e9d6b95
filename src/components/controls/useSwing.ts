import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';

type Pace = Pick<Animated.TimingAnimationConfig, 'duration' | 'delay' | 'easing'>;

/** An animated value that moves from `from` to `to` and back in a loop. Define `pace` outside of the component. */
export function useSwing(from: number, to: number, pace: Pace) {
  const [value] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const move = (toValue: number) => Animated.timing(value, { ...pace, toValue, useNativeDriver: nativeDriver });
    const swing = Animated.loop(Animated.sequence([move(to), move(from)]));
    swing.start();
    return () => swing.stop();
  }, [value, from, to, pace]);
  return value;
}
