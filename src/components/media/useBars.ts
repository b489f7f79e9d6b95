import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';

/** How long the bars stay after a touch, and how long they come and go, in ms. */
const STAY = 3000;
const FADE = 300;

/** Bars over a film: they go by themselves, and come back with a touch. */
export function useBars() {
  const [opacity] = useState(() => new Animated.Value(1));
  const [areShown, setAreShown] = useState(true);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const turn = (isOn: boolean) => {
    setAreShown(isOn);
    Animated.timing(opacity, { toValue: isOn ? 1 : 0, duration: FADE, useNativeDriver: nativeDriver }).start();
  };
  const show = () => {
    clearTimeout(hiding.current);
    turn(true);
    hiding.current = setTimeout(() => turn(false), STAY);
  };
  const begin = useEffectEvent(show);
  useEffect(() => {
    begin();
    return () => clearTimeout(hiding.current);
  }, []);
  return { opacity, show, touches: { pointerEvents: areShown ? 'auto' : 'none' } as const };
}
