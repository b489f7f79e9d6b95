import { useRef } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import type { DragAreaProps } from './dragAreaTypes';

/** Follows a finger sideways. It knows gestures, or an iPhone would swipe the page back under a finger at the left edge. */
export function DragArea({ isEnabled, onDrag, onDrop, ...view }: DragAreaProps) {
  const last = useRef(0); // an iPhone that has ended a tap may no longer know where it was
  const follow = ({ x }: { x: number }) => {
    last.current = x;
    onDrag(x);
  };
  const drag = usePanGesture({
    disableReanimated: true,
    enabled: isEnabled,
    minDistance: 0, // before the page behind it takes the touch
    onBegin: follow,
    onUpdate: follow,
    onFinalize: () => onDrop(last.current),
  });
  return (
    <GestureDetector gesture={drag}>
      <View {...view} />
    </GestureDetector>
  );
}
