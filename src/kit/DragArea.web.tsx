import { type GestureResponderEvent, View, type ViewStyle } from 'react-native';
import type { DragAreaProps } from './dragAreaTypes';

/** Follows a finger or the mouse sideways. */
export function DragArea({ isEnabled, onDrag, onDrop, style, ...view }: DragAreaProps) {
  const follow = ({ nativeEvent }: GestureResponderEvent) => onDrag(nativeEvent.locationX);
  const drop = ({ nativeEvent }: GestureResponderEvent) => onDrop(nativeEvent.locationX);
  return (
    <View
      {...view}
      style={[style, still]}
      onStartShouldSetResponder={() => isEnabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderRelease={drop}
      onResponderTerminate={drop}
    />
  );
}

/** Keeps the browser from scrolling and from selecting text during a drag. */
const still = { touchAction: 'none', userSelect: 'none' } as ViewStyle;
