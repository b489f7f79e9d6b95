import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { GestureWidgets } from '#/components/gestures/GestureWidgets';
import { deviceHeight, deviceWidth } from '#/theme';

export type DraggableBoxHandle = {
  /** Fades the box and moves it past the edge at which it rests. */
  hideToNearestBoundary(): void;
  /** Brings it back to where it rested. */
  restore(): void;
};

type Props = {
  /** Its `left` and `top` are the start position. In an array of styles they are ignored. */
  boxStyle?: StyleProp<ViewStyle>;
  /** How far a touch must move to count as a drag. */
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
  ...rest
}: Props) {
  const style = [styles.box, boxStyle];
  const bounds = { minX, maxX, minY, maxY };
  return (
    <GestureWidgets placeStyle={style}>
      {({ SpringBox }) => <SpringBox {...rest} {...bounds} minDist={minDist} start={startOf(boxStyle)} style={style} />}
    </GestureWidgets>
  );
}

function startOf(style: StyleProp<ViewStyle>) {
  const { left, top } = style && typeof style === 'object' && !Array.isArray(style) ? (style as ViewStyle) : {};
  return { left: typeof left === 'number' ? left : 0, top: typeof top === 'number' ? top : 0 };
}

const styles = StyleSheet.create({
  box: { position: 'absolute', width: 150, height: 150 },
});
