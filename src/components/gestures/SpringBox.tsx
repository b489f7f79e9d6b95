/*
 * Drags a box within limits and, when the drag ends, springs it to the nearer of the left and
 * right ones. The pan gesture moves the shown position from the resting one, and its end sets the
 * resting place for the next drag. The ref handle pushes the box past its side and fades it
 * without touching the resting place, so that restoring can bring it back.
 */
import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import type { DraggableBoxHandle } from '#/components/controls/DraggableBox';

type Props = {
  /**
   * Only the first render reads this; later values don't move the box.
   */
  start: { left: number; top: number };
  minDist: number;
  minX: number;
  maxX: number;
  minY: number;
  maxY: number;
  style: StyleProp<ViewStyle>;
  ref?: Ref<DraggableBoxHandle>;
  children?: ReactNode;
};

/** Moves a `DraggableBox`, on the UI thread only. */
export function SpringBox({ start, minDist, minX, maxX, minY, maxY, style, ref, children }: Props) {
  // `restX` and `restY`: where the box rests. `left` and `top`: where it is now, for example under the finger.
  const restX = useSharedValue(start.left);
  const restY = useSharedValue(start.top);
  const left = useSharedValue(start.left);
  const top = useSharedValue(start.top);
  const opacity = useSharedValue(1);

  const drag = usePanGesture({
    minDistance: minDist,
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      left.value = clamp(restX.value + translationX, minX, maxX);
      top.value = clamp(restY.value + translationY, minY, maxY);
    },
    onDeactivate: () => {
      'worklet';
      // With limits 0 and 300, a box let go at 150 rests at 0, and one at 151 rests at 300.
      restX.value = isNearMin(left.value, minX, maxX) ? minX : maxX;
      restY.value = clamp(top.value, minY, maxY);
      left.value = withSpring(restX.value, spring);
      top.value = withSpring(restY.value, spring);
    },
  });

  useImperativeHandle(ref, () => ({
    hideToNearestBoundary: () => {
      // With limits 0 and 300, this ends at -100 or 400.
      left.value = withSpring(isNearMin(restX.value, minX, maxX) ? minX - 100 : maxX + 100, spring);
      opacity.value = withSpring(0.3, spring);
    },
    restore: () => {
      left.value = withSpring(restX.value, spring);
      top.value = withSpring(restY.value, spring);
      opacity.value = withSpring(1, spring);
    },
  }));

  const position = useAnimatedStyle(() => ({ left: left.value, top: top.value, opacity: opacity.value }));
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[style, position]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const spring = { mass: 1, damping: 15, stiffness: 150 };

function clamp(value: number, min: number, max: number) {
  'worklet';
  // If `min` is greater than `max`, the result is `max`.
  return Math.min(Math.max(value, min), max);
}

function isNearMin(left: number, min: number, max: number) {
  'worklet';
  return left - min <= max - left;
}
