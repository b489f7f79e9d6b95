import { useState } from 'react';
import { Animated, type LayoutRectangle, PanResponder, type PanResponderGestureState } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';
import { useStableCallback } from '#/kit/useStableCallback';
import { CLOSING } from './motion';

/** The height of the top area by which a panel can be dragged: further down, a finger turns wheels and scrolls lists. */
const HANDLE_HEIGHT = 56;

/** Lets the user drag a panel down. Calls `onClose` if it was dragged far or fast enough. */
export function useDragDown(panel: LayoutRectangle, onClose?: () => void) {
  const [offset] = useState(() => new Animated.Value(0));

  const isDrag = useStableCallback(
    ({ moveY, dx, dy }: PanResponderGestureState) =>
      onClose !== undefined && moveY - dy - panel.y < HANDLE_HEIGHT && dy > 6 && dy > Math.abs(dx),
  );
  const release = useStableCallback(({ dy, vy }: PanResponderGestureState) => {
    // As long as the closing animation, so that the panel continues from where the finger left it.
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
