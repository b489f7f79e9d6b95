import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { DOUBLE_TAP } from '#/kit';
import { nativeDriver } from '#/kit/nativeDriver';

const easeOut = Easing.bezier(0.25, 0.1, 0.25, 1);
/** The panel need not reach the end of its way: the layer goes a moment earlier. */
const GONE_AFTER = 455;

/** How a list drops over a darkened screen and goes back; both values run from 0 to 1. */
export function useDropDown() {
  const [isOpen, setIsOpen] = useState(false);
  const [mask] = useState(() => new Animated.Value(0));
  const [panel] = useState(() => new Animated.Value(0));
  const openedAt = useRef(Number.NEGATIVE_INFINITY);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const move = (value: Animated.Value, toValue: number, duration: number, delay: number) =>
    Animated.timing(value, {
      toValue,
      duration,
      delay,
      easing: toValue ? easeOut : Easing.linear,
      useNativeDriver: nativeDriver,
    }).start();

  return {
    isOpen,
    mask,
    panel,
    open() {
      openedAt.current = performance.now();
      setIsOpen(true);
      move(mask, 1, 450, 150);
      move(panel, 1, 450, 200);
    },
    close() {
      move(mask, 0, 250, 100);
      move(panel, 0, 450, 200);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        setIsOpen(false);
        panel.setValue(0);
      }, GONE_AFTER);
    },
    /** Without motion; it then opens again without one too. */
    shut() {
      if (performance.now() - openedAt.current < DOUBLE_TAP) return; // by the second tap of the two that opened it
      clearTimeout(timer.current);
      setIsOpen(false);
      mask.setValue(1);
      panel.setValue(1);
    },
  };
}
