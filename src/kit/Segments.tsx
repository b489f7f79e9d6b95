import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { px, themeColors } from '#/theme';
import { useFieldLabel } from './FieldLabel';
import { nativeDriver } from './nativeDriver';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props<Value> = {
  options: readonly { label: string; value: Value }[];
  value: Value | undefined;
  /** Called at every press, also on the chosen option. */
  onChange: (value: Value) => void;
  /** In a row with other elements it needs a width: a phone doesn't derive one from the texts. */
  style?: StyleProp<ViewStyle>;
};

/** Two or three short options in one rounded bar. The knob slides under the chosen one. */
export function Segments<Value extends string | number>({ options, value, onChange, style }: Props<Value>) {
  const label = useFieldLabel();
  const [width, setWidth] = useState(0);
  const index = options.findIndex((option) => option.value === value);
  const [position] = useState(() => new Animated.Value(Math.max(index, 0)));

  useEffect(() => {
    if (index < 0) return undefined;
    const slide = Animated.timing(position, { toValue: index, duration: 180, useNativeDriver: nativeDriver });
    slide.start();
    return () => slide.stop();
  }, [index, position]);

  const step = (width - 2 * EDGE) / options.length;
  return (
    <View
      role="radiogroup"
      aria-label={label}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.pill, style]}
    >
      {index >= 0 && width > 0 && (
        <Animated.View
          style={[
            styles.knob,
            {
              width: step,
              backgroundColor: themeColors.primary200,
              transform: [{ translateX: Animated.multiply(position, step) }],
            },
          ]}
        />
      )}
      {options.map((option) => (
        <Pressable
          key={option.value}
          role="radio"
          aria-label={option.label}
          aria-checked={option.value === value}
          activeOpacity={1}
          hitSlop={{ top: 6, bottom: 6 }}
          onPress={() => onChange(option.value)}
          style={styles.option}
        >
          <Text
            variant="p2"
            numberOfLines={1}
            style={{ color: option.value === value ? themeColors.textColor : themeColors.gray400 }}
          >
            {option.label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const EDGE = 2;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    height: px(32),
    padding: EDGE,
    borderRadius: px(16),
    backgroundColor: themeColors.gray50,
  },
  knob: { position: 'absolute', top: EDGE, bottom: EDGE, left: EDGE, borderRadius: px(14) },
  option: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: px(4) },
});
