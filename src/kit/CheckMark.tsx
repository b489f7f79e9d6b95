import { StyleSheet, View, type ViewStyle } from 'react-native';
import { px, themeColors } from '#/theme';
import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props = {
  isChecked: boolean;
  /** Gives the mark a touch area of its own; without it, it is the sign of the row that it stands in. */
  onPress?: () => void;
  /** What it stands for: shown behind it. */
  label?: string;
  shape?: keyof typeof shapes;
  size?: number;
  isDisabled?: boolean;
  /** What it stands for, where that is not shown. */
  'aria-label'?: string;
};

/** `off`: how wide and how round the empty box is, in parts of the size. */
const shapes = {
  circle: { on: 'check-circle-fill', off: { width: 13 / 16, radius: 13 / 32 } },
  square: { on: 'check-square-fill', off: { width: 12 / 16, radius: 1 / 16 } },
  /** Nothing where it isn't checked: for the one chosen row of a list. */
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
      // A disabled one takes its presses too: the card that it stands on must not hear them.
      onPress={() => !isDisabled && onPress()}
      style={{ flexDirection: 'row', alignItems: 'center', gap: px(8) }}
    >
      {mark}
      {label && <Text variant="p2">{label}</Text>}
    </Pressable>
  );
}

/** A list has many empty ones: a phone makes one view of a box, and three of an icon. */
const box = ({ width, radius }: { width: number; radius: number }, size: number): ViewStyle => ({
  width: width * size,
  height: width * size,
  borderWidth: size / 16,
  borderRadius: radius * size,
  borderColor: themeColors.gray200,
});

const styles = StyleSheet.create({ place: { alignItems: 'center', justifyContent: 'center' } });
