import { View } from 'react-native';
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

const shapes = {
  circle: { on: 'check-circle-fill', off: 'circle' },
  square: { on: 'check-square-fill', off: 'square' },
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
  const icon = isChecked ? shapes[shape].on : shapes[shape].off;
  const mark = (
    <View style={{ width: size, height: size, opacity: isDisabled ? 0.4 : 1 }}>
      {icon && <Icon name={icon} size={size} color={isChecked ? themeColors.primary200 : themeColors.gray200} />}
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
