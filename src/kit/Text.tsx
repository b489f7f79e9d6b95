import { Text as PlainText, type TextProps as PlainTextProps, type TextStyle } from 'react-native';
import { MAX_FONT_SCALE, type Theme } from '#/theme';
import { wrapOnPress } from './Pressable';
import { type ThemedProps, themedStyle } from './themedStyle';
import { useTheme } from './useTheme';

export type TextProps = PlainTextProps &
  Omit<ThemedProps, 'color'> & {
    variant?: keyof Theme['textVariants'];
    /** For text in the colour of the build use `accentText`: the yellow of `primaryColor` can't be read on white. */
    color?: Exclude<keyof Theme['colors'], 'primaryColor' | `primary${number}`>;
  };

/** A text that takes its variant and colour by the theme's names. */
export function Text({ variant = 'defaults', color = 'text', style, onPress, ...props }: TextProps) {
  const theme = useTheme();
  const [themed, rest] = themedStyle(theme, { color, ...props });
  return (
    <PlainText
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      {...rest}
      onPress={onPress && wrapOnPress(onPress)}
      style={[asOnPhones, theme.textVariants[variant], themed, style]}
    />
  );
}

/**
 * Workaround: react-native-web shrinks a text that stands beside another one, and lets a long word overflow; phones don't. Remove it
 * when its `Text` has these styles itself.
 */
const asOnPhones = { flexShrink: 0, overflowWrap: 'anywhere' } as TextStyle;
