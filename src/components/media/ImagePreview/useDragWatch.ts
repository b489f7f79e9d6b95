import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** The farthest that a tap may wander. */
const TAP = 10;

/** A browser ends a mouse's drag with a click: this tells it from a tap. The handlers go to a view around the target. */
export function useDragWatch() {
  const press = useRef({ x: 0, y: 0, isDrag: false });
  return {
    wasDrag: () => press.current.isDrag,
    handlers: {
      onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
        press.current = { x: nativeEvent.pageX, y: nativeEvent.pageY, isDrag: false };
        return false;
      },
      onMoveShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
        const { x, y } = press.current;
        press.current.isDrag ||= Math.hypot(nativeEvent.pageX - x, nativeEvent.pageY - y) > TAP;
        return false;
      },
    },
  };
}
