import { useEffect, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { springConfig, timingConfig } from './motionConfigs';

export const MovingView = Animated.View;

/** The same animations as on a phone, without Reanimated: a browser doesn't load that at the start. */
export function useMotions({ hasText, cancelButton }: { hasText: boolean; cancelButton: boolean }) {
  const { width } = useWindowDimensions();
  const [isFocused, setFocused] = useState(false);
  const [isFilled, setHasText] = useState(hasText);
  const [cancelWidth, setCancelWidth] = useState(40);

  const margin = useMotion(cancelButton && isFocused ? cancelWidth + 8 : 0, spring);
  const clear = useMotion(isFocused && isFilled ? 1 : 0, fade);
  const cancel = useMotion(isFocused ? 1 : 0, fade);
  const offset = useMotion(isFocused ? 0 : width, isFocused ? jump : slide);

  return {
    setFocused,
    setHasText,
    measureCancel: ({ nativeEvent }: LayoutChangeEvent) => setCancelWidth(nativeEvent.layout.width),
    fieldStyle: { marginRight: margin },
    clearStyle: { opacity: clear, transform: [{ scale: clear }] },
    cancelStyle: { opacity: cancel, transform: [{ translateX: offset }, { scale: cancel }] },
  };
}

type Motion = (value: Animated.Value, toValue: number) => Animated.CompositeAnimation;

/** An animated value that moves to `target` whenever `target` changes. */
function useMotion(target: number, motion: Motion) {
  const [value] = useState(() => new Animated.Value(target));
  useEffect(() => motion(value, target).start(), [value, target, motion]);
  return value;
}

const timing =
  (config: { duration: number; easing?: (progress: number) => number }): Motion =>
  (value, toValue) =>
    Animated.timing(value, { toValue, ...config, useNativeDriver: false });

const spring: Motion = (value, toValue) => Animated.spring(value, { toValue, ...springConfig, useNativeDriver: false });
const fade = timing({ duration: timingConfig.duration, easing: Easing.bezier(...timingConfig.curve) });
const slide = timing({ duration: 650, easing: Easing.inOut(Easing.quad) });
const jump = timing({ duration: 0 });
