import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { px, themeColors } from '#/theme';
import { DragArea } from './DragArea';

type Props = {
  value: number;
  /** The values go from 0 to `max`. While it is 0, for example before a length is known, the slider is disabled. */
  max: number;
  /** Called at each move of the finger. */
  onValueChange?: (value: number) => void;
  /** Called when the finger lets go. */
  onSlidingComplete?: (value: number) => void;
  style?: StyleProp<ViewStyle>;
  'aria-label'?: string;
};

/** While it is dragged it follows the finger; otherwise it shows `value`. */
export function Slider({ value, max, onValueChange, onSlidingComplete, style, 'aria-label': label }: Props) {
  const [width, setWidth] = useState(0);
  const [dragged, setDragged] = useState<number>();
  const valueAt = (x: number) => limit(x / (width - KNOB), 1) * max;

  const drag = (x: number) => {
    const next = valueAt(x - KNOB / 2);
    setDragged(next);
    onValueChange?.(next);
  };
  const drop = (x: number) => {
    setDragged(undefined);
    onSlidingComplete?.(valueAt(x - KNOB / 2));
  };
  const step = (by: number) => onSlidingComplete?.(limit(value + (by * max) / 20, max));

  const left = max > 0 ? (limit(dragged ?? value, max) / max) * (width - KNOB) : 0;
  return (
    <DragArea
      isEnabled={max > 0}
      onDrag={drag}
      onDrop={drop}
      accessible
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={Math.round(max)} // a phone takes whole numbers only
      aria-valuenow={Math.round(dragged ?? value)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.area, style]}
    >
      <View style={styles.track}>
        <View style={[styles.filled, { width: left + KNOB / 2, backgroundColor: themeColors.primary200 }]} />
      </View>
      <View style={[styles.knob, { left, borderColor: themeColors.primary200 }]} />
    </DragArea>
  );
}

const limit = (value: number, max: number) => Math.min(Math.max(value, 0), max);

const KNOB = px(18);

const styles = StyleSheet.create({
  area: { height: 44, justifyContent: 'center' },
  track: { height: px(4), borderRadius: px(2), overflow: 'hidden', backgroundColor: themeColors.gray100 },
  filled: { height: '100%' },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    borderWidth: px(4),
    borderRadius: KNOB / 2,
    backgroundColor: '#fff',
    boxShadow: '0 1px 3px rgba(0,0,0,.2)',
  },
});
