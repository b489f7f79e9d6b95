import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';

/** How long the bars stay after a touch, and how long they take to fade, in ms. */
const VISIBLE_TIME = 3000;
const FADE_TIME = 300;

/** Controls over a film: once the film is playable, they disappear after a while and come back with a touch. */
export function useBars(isPlayable: boolean) {
  const [opacity] = useState(() => new Animated.Value(1));
  const [areShown, setAreShown] = useState(true);
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const fade = (isShown: boolean) => {
    setAreShown(isShown);
    Animated.timing(opacity, { toValue: isShown ? 1 : 0, duration: FADE_TIME, useNativeDriver: nativeDriver }).start();
  };
  const showFor = (time?: number) => {
    clearTimeout(hideTimer.current);
    fade(true);
    if (time) hideTimer.current = setTimeout(() => fade(false), time);
  };
  const visibleTime = isPlayable ? VISIBLE_TIME : undefined;
  const start = useEffectEvent(showFor);
  useEffect(() => {
    start(visibleTime);
    return () => clearTimeout(hideTimer.current);
  }, [visibleTime]);
  return { opacity, show: () => showFor(visibleTime), touches: { pointerEvents: areShown ? 'auto' : 'none' } as const };
}
