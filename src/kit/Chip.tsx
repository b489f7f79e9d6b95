import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { px, themeColors } from '#/theme';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props = {
  text: string;
  isChosen?: boolean;
  isDisabled?: boolean;
  /** Fills the chosen chip with the theme's colour. Otherwise it only has a border and a light background. */
  isFilled?: boolean;
  /** Replaces the theme's colour in a filled chip; dark text must be readable on it. */
  fill?: string;
  /** Without it the chip is read-only. */
  onPress?: () => void;
};

/** One of several short answers. The parent decides what a second tap does. */
export function Chip({ text, isChosen = false, isDisabled = false, isFilled = false, fill, onPress }: Props) {
  const color = fill ?? themeColors.primary200;
  const background = isFilled ? color : themeColors.primaryColor1A;
  const textOnFill = fill ? themeColors.gray500 : themeColors.textColor;
  const chosenText = isFilled ? textOnFill : themeColors.accentText;
  return (
    <Pressable
      role="checkbox"
      aria-checked={isChosen}
      disabled={isDisabled || !onPress}
      onPress={onPress}
      hitSlop={{ top: 5, bottom: 5 }}
      style={{
        minWidth: px(64),
        maxWidth: '100%',
        height: px(34),
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: px(14),
        borderRadius: px(17),
        borderWidth: 1,
        borderColor: isChosen ? color : themeColors.gray50,
        backgroundColor: isChosen ? background : themeColors.gray50,
        opacity: isDisabled ? 0.4 : 1,
      }}
    >
      <Text variant="p2" numberOfLines={1} style={{ color: isChosen ? chosenText : themeColors.gray400 }}>
        {text}
      </Text>
    </Pressable>
  );
}

/** Chips in as many lines as they need. */
export const Chips = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px(10) }, style]}>{children}</View>
);
