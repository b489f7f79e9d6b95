import { Text as PlainText, type TextProps as PlainTextProps, type TextStyle } from 'react-native';
import { MOST_ENLARGED, type Theme } from '#/theme';
import { heard } from './Pressable';
import { type ThemedProps, themedStyle } from './themedStyle';
import { useTheme } from './useTheme';

export type TextProps = PlainTextProps &
  Omit<ThemedProps, 'color'> & {
    variant?: keyof Theme['textVariants'];
    /** Words in the colour of the build are `accentText`: its yellow can't be read on white. */
    color?: Exclude<keyof Theme['colors'], 'primaryColor' | `primary${number}`>;
  };

/** A text whose variant and colour are named by the theme. */
export function Text({ variant = 'defaults', color = 'text', style, onPress, ...props }: TextProps) {
  const theme = useTheme();
  const [themed, rest] = themedStyle(theme, { color, ...props });
  return (
    <PlainText
      maxFontSizeMultiplier={MOST_ENLARGED}
      {...rest}
      onPress={onPress && heard(onPress)}
      style={[asOnPhones, theme.textVariants[variant], themed, style]}
    />
  );
}

/** A browser would squeeze a text that stands beside another one, and let a long word run out. */
const asOnPhones = { flexShrink: 0, overflowWrap: 'anywhere' } as TextStyle;
