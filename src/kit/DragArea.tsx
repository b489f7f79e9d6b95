import { useRef } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import type { DragAreaProps } from './dragAreaTypes';

/** Follows a finger sideways. Uses a gesture: otherwise an iPhone would swipe the page back from the left edge. */
export function DragArea({ isEnabled, onDrag, onDrop, ...view }: DragAreaProps) {
  // Workaround: after a tap on an iPhone, react-native-gesture-handler may no longer know the position in `onFinalize`. Remove it when
  // it does.
  const lastX = useRef(0);
  const follow = ({ x }: { x: number }) => {
    lastX.current = x;
    onDrag(x);
  };
  const drag = usePanGesture({
    disableReanimated: true,
    enabled: isEnabled,
    minDistance: 0, // starts at once, before the page behind it takes the touch
    onBegin: follow,
    onUpdate: follow,
    onFinalize: () => onDrop(lastX.current),
  });
  return (
    <GestureDetector gesture={drag}>
      <View {...view} />
    </GestureDetector>
  );
}
