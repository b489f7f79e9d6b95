import { type ReactNode, useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '#/settings';
import { nativeDriver } from './nativeDriver';
import { useOpenKeyboard } from './openKeyboard';

export type ToastPosition = 'top' | 'middle' | 'bottom';

type Props = {
  position: ToastPosition;
  /** How long it shows; without it, until it is removed. */
  ms?: number;
  announcement: string;
  children: ReactNode;
};

const FADE = 150;

/** Fades a message in and out at its position, and has screen readers say it. */
export function ToastPlace({ position, ms = 0, announcement, children }: Props) {
  const insets = useSafeAreaInsets();
  const keyboardHeight = useOpenKeyboard();
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const fade = (toValue: number, delay = 0) =>
      Animated.timing(opacity, {
        toValue,
        delay,
        duration: FADE,
        useNativeDriver: nativeDriver,
      });
    const animation = ms > 2 * FADE ? Animated.sequence([fade(1), fade(0, ms - 2 * FADE)]) : fade(1);
    animation.start();
    return () => animation.stop();
  }, [opacity, ms]);

  useEffect(() => {
    // Android and browsers read a live region by themselves.
    if (settings.os === 'ios') AccessibilityInfo.announceForAccessibility(announcement);
  }, [announcement]);

  return (
    <Animated.View
      role="alert"
      aria-live="assertive"
      style={[
        styles.place,
        { justifyContent: sides[position], opacity },
        { paddingTop: insets.top + 48, paddingBottom: Math.max(insets.bottom, keyboardHeight) + 64 },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const sides = { top: 'flex-start', middle: 'center', bottom: 'flex-end' } as const;

const styles = StyleSheet.create({ place: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' } });
