import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';

/** How long the bars stay after a touch, and how long they take to fade, in ms. */
const STAY = 3000;
const FADE = 300;

/** Controls over a film: once the film is playable, they disappear after a while and come back with a touch. */
export function useBars(isPlayable: boolean) {
  const [opacity] = useState(() => new Animated.Value(1));
  const [areShown, setAreShown] = useState(true);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const turn = (isOn: boolean) => {
    setAreShown(isOn);
    Animated.timing(opacity, { toValue: isOn ? 1 : 0, duration: FADE, useNativeDriver: nativeDriver }).start();
  };
  const showFor = (time?: number) => {
    clearTimeout(hiding.current);
    turn(true);
    if (time) hiding.current = setTimeout(() => turn(false), time);
  };
  const stay = isPlayable ? STAY : undefined;
  const begin = useEffectEvent(showFor);
  useEffect(() => {
    begin(stay);
    return () => clearTimeout(hiding.current);
  }, [stay]);
  return { opacity, show: () => showFor(stay), touches: { pointerEvents: areShown ? 'auto' : 'none' } as const };
}
