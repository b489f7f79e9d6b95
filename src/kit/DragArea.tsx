import { useRef } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import type { DragAreaProps } from './dragAreaTypes';

/** Follows a finger sideways. Uses a gesture: otherwise an iPhone would swipe the page back from the left edge. */
export function DragArea({ isEnabled, onDrag, onDrop, ...view }: DragAreaProps) {
  const last = useRef(0); // after a tap an iPhone may no longer know its position
  const follow = ({ x }: { x: number }) => {
    last.current = x;
    onDrag(x);
  };
  const drag = usePanGesture({
    disableReanimated: true,
    enabled: isEnabled,
    minDistance: 0, // starts at once, before the page behind it takes the touch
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
