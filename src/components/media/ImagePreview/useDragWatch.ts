import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** A press that moves further counts as a drag. */
const MAX_TAP_DISTANCE = 10;

/**
 * Says whether a tap was the end of a drag. Put the handlers on a view around the target.
 *
 * Workaround: a browser ends a drag by mouse with a click, which react-native-gesture-image-viewer takes for a tap. Remove it
 * when the viewer's `useWebClickHandler` ignores such clicks.
 */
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
        press.current.isDrag ||= Math.hypot(nativeEvent.pageX - x, nativeEvent.pageY - y) > MAX_TAP_DISTANCE;
        return false;
      },
    },
  };
}
