import { useState } from 'react';
import { Animated, type LayoutRectangle, PanResponder, type PanResponderGestureState } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';
import { useHandler } from '#/kit/useHandler';
import { CLOSING } from './motion';

/** A panel is taken at its head: further down, a finger turns wheels and scrolls lists. */
const HEAD = 56;

/** Lets a panel follow a finger down; far or fast enough, it is asked to close. */
export function useDragDown(panel: LayoutRectangle, onClose?: () => void) {
  const [offset] = useState(() => new Animated.Value(0));

  const isDrag = useHandler(
    ({ moveY, dx, dy }: PanResponderGestureState) =>
      onClose !== undefined && moveY - dy - panel.y < HEAD && dy > 6 && dy > Math.abs(dx),
  );
  const release = useHandler(({ dy, vy }: PanResponderGestureState) => {
    // In step with the closing, so that the panel goes on from where the finger left it.
    Animated.timing(offset, { toValue: 0, ...CLOSING, useNativeDriver: nativeDriver }).start();
    if (dy > panel.height / 3 || (dy > 20 && vy > 0.5)) onClose?.();
  });

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, gesture) => isDrag(gesture),
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(dy, 0)),
      onPanResponderRelease: (_, gesture) => release(gesture),
      onPanResponderTerminate: () => offset.setValue(0),
    }),
  );
  return { offset, panHandlers };
}
