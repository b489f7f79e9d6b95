import { px } from '#/theme';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { useTheme } from './useTheme';

type Props = {
  text: string;
  isChosen?: boolean;
  isDisabled?: boolean;
  /** Without it the chip is there to read. */
  onPress?: () => void;
};

/** One of several short answers. Whoever holds the choice says what a second tap does. */
export function Chip({ text, isChosen = false, isDisabled = false, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="checkbox"
      aria-checked={isChosen}
      disabled={isDisabled || !onPress}
      onPress={onPress}
      hitSlop={{ top: 5, bottom: 5 }}
      style={{
        minWidth: px(64),
        height: px(34),
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: px(14),
        borderRadius: px(17),
        borderWidth: 1,
        borderColor: isChosen ? colors.primary200 : colors.gray50,
        backgroundColor: isChosen ? colors.primaryColor1A : colors.gray50,
        opacity: isDisabled ? 0.4 : 1,
      }}
    >
      <Text variant="p2" numberOfLines={1} style={{ color: isChosen ? colors.accentText : colors.gray400 }}>
        {text}
      </Text>
    </Pressable>
  );
}
