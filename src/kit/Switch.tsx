import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { px, themeColors } from '#/theme';
import { useFieldLabel } from './FieldLabel';
import { nativeDriver } from './nativeDriver';
import { Pressable } from './Pressable';

type Props = {
  value: boolean;
  /** Called with the value that the user wants. The knob moves when `value` has changed. */
  onChange?: (value: boolean) => void;
  disabled?: boolean;
  'aria-label'?: string;
};

export function Switch({ value, onChange, disabled = false, 'aria-label': name }: Props) {
  const label = useFieldLabel();
  const [position] = useState(() => new Animated.Value(value ? 1 : 0));

  useEffect(() => {
    const slide = Animated.timing(position, { toValue: value ? 1 : 0, duration: 160, useNativeDriver: nativeDriver });
    slide.start();
    return () => slide.stop();
  }, [value, position]);

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, TRAVEL] });
  return (
    <Pressable
      role="switch"
      aria-label={name ?? label}
      aria-checked={value}
      aria-disabled={disabled}
      activeOpacity={1}
      hitSlop={(44 - HEIGHT) / 2}
      // A disabled switch also takes its presses, so that the row around it doesn't get them.
      onPress={() => !disabled && onChange?.(!value)}
      style={[styles.track, disabled && styles.disabled]}
    >
      <Animated.View style={[styles.on, { backgroundColor: themeColors.primary200, opacity: position }]} />
      <Animated.View style={[styles.knob, { transform: [{ translateX }] }]} />
    </Pressable>
  );
}

const HEIGHT = px(26);
const KNOB = HEIGHT - 4;
const TRAVEL = px(18);

const styles = StyleSheet.create({
  track: {
    width: KNOB + TRAVEL + 4,
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    padding: 2,
    backgroundColor: themeColors.gray100,
  },
  disabled: { opacity: 0.4 },
  on: { ...StyleSheet.absoluteFill, borderRadius: HEIGHT / 2 },
  knob: {
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    backgroundColor: '#fff',
    boxShadow: '0 1px 3px rgba(0,0,0,.2)',
  },
});
