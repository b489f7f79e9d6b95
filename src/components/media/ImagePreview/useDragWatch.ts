import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** How far a tap may move before it counts as a drag. */
const TAP = 10;

/** A browser ends a drag by mouse with a click: this tells it from a tap. Put the handlers on a view around the target. */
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
