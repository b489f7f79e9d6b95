import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { deviceHeight, deviceWidth } from '../theme';

export type DraggableBoxHandle = {
  /** Pushes the box, faded, past the side that it rests at. */
  hideToNearestBoundary(): void;
  /** Brings it back to where it rested. */
  restore(): void;
};

type Props = {
  /** `left` and `top` of a single style record give the start position. */
  boxStyle?: StyleProp<ViewStyle>;
  /** The movement that makes a touch a drag. */
  minDist?: number;
  /** Bounds of the box's left and top edge. */
  minX?: number;
  maxX?: number;
  minY?: number;
  maxY?: number;
  ref?: Ref<DraggableBoxHandle>;
  children?: ReactNode;
};

/** Floats over its screen, follows the finger and comes to rest at the nearer side. */
export function DraggableBox({
  boxStyle,
  minDist = 0,
  minX = 10,
  maxX = deviceWidth - 10,
  minY = 10,
  maxY = deviceHeight - 10,
  ref,
  children,
}: Props) {
  const start = startOf(boxStyle);
  // Where the box rests, and where it is drawn on its way there, under a finger or while it hides.
  const restX = useSharedValue(start.left);
  const restY = useSharedValue(start.top);
  const left = useSharedValue(start.left);
  const top = useSharedValue(start.top);
  const opacity = useSharedValue(1);

  const drag = usePanGesture({
    minDistance: minDist,
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      left.value = hold(restX.value + translationX, minX, maxX);
      top.value = hold(restY.value + translationY, minY, maxY);
    },
    onDeactivate: () => {
      'worklet';
      restX.value = isNearMin(left.value, minX, maxX) ? minX : maxX;
      restY.value = hold(top.value, minY, maxY);
      left.value = withSpring(restX.value, spring);
      top.value = withSpring(restY.value, spring);
    },
  });

  useImperativeHandle(ref, () => ({
    hideToNearestBoundary: () => {
      left.value = withSpring(isNearMin(restX.value, minX, maxX) ? minX - 100 : maxX + 100, spring);
      opacity.value = withSpring(0.3, spring);
    },
    restore: () => {
      left.value = withSpring(restX.value, spring);
      top.value = withSpring(restY.value, spring);
      opacity.value = withSpring(1, spring);
    },
  }));

  const place = useAnimatedStyle(() => ({ left: left.value, top: top.value, opacity: opacity.value }));
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[{ position: 'absolute', width: 150, height: 150 }, boxStyle, place]}>
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const spring = { mass: 1, damping: 15, stiffness: 150 };

function startOf(style: StyleProp<ViewStyle>) {
  const { left, top } = style && typeof style === 'object' && !Array.isArray(style) ? (style as ViewStyle) : {};
  return { left: typeof left === 'number' ? left : 0, top: typeof top === 'number' ? top : 0 };
}

function hold(value: number, min: number, max: number) {
  'worklet';
  return Math.min(Math.max(value, min), max);
}

function isNearMin(left: number, min: number, max: number) {
  'worklet';
  return left - min <= max - left;
}
