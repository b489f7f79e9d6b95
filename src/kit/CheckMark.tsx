import { StyleSheet, View, type ViewStyle } from 'react-native';
import { px, themeColors } from '#/theme';
import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props = {
  isChecked: boolean;
  /** Makes the mark a button. Without it, the mark only shows the state of the row around it. */
  onPress?: () => void;
  /** A text shown after the mark. */
  label?: string;
  shape?: keyof typeof shapes;
  size?: number;
  isDisabled?: boolean;
  /** What screen readers say, if there is no `label`. */
  'aria-label'?: string;
};

/** `off`: the width and the corner radius of the empty box, as parts of `size`. */
const shapes = {
  circle: { on: 'check-circle-fill', off: { width: 13 / 16, radius: 13 / 32 } },
  square: { on: 'check-square-fill', off: { width: 12 / 16, radius: 1 / 16 } },
  /** Shows nothing while it isn't checked: for lists in which one row is chosen. */
  flat: { on: 'check', off: undefined },
} as const;

export function CheckMark({
  isChecked,
  onPress,
  label,
  shape = 'circle',
  size = px(24),
  isDisabled = false,
  'aria-label': name = label,
}: Props) {
  const { on, off } = shapes[shape];
  const mark = (
    <View style={[styles.place, { width: size, height: size, opacity: isDisabled ? 0.4 : 1 }]}>
      {isChecked ? (
        <Icon name={on} size={size} color={themeColors.primary200} />
      ) : (
        off && <View style={box(off, size)} />
      )}
    </View>
  );
  if (!onPress) return mark;
  return (
    <Pressable
      role="checkbox"
      aria-label={name}
      aria-checked={isChecked}
      aria-disabled={isDisabled}
      hitSlop={(44 - size) / 2}
      // A disabled mark also takes its presses, so that the card around it doesn't get them.
      onPress={() => !isDisabled && onPress()}
      style={{ flexDirection: 'row', alignItems: 'center', gap: px(8) }}
    >
      {mark}
      {label && <Text variant="p2">{label}</Text>}
    </Pressable>
  );
}

/** A view instead of an icon, because a list has many empty boxes: an icon needs three native views. */
const box = ({ width, radius }: { width: number; radius: number }, size: number): ViewStyle => ({
  width: width * size,
  height: width * size,
  borderWidth: size / 16,
  borderRadius: radius * size,
  borderColor: themeColors.gray200,
});

const styles = StyleSheet.create({ place: { alignItems: 'center', justifyContent: 'center' } });
