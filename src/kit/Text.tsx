import { Text as PlainText, type TextProps as PlainTextProps } from 'react-native';
import type { Theme } from '#/theme';
import { type ThemedProps, themedStyle } from './themedStyle';
import { useTheme } from './useTheme';

export type TextProps = PlainTextProps & ThemedProps & { variant?: keyof Theme['textVariants'] };

/** A text whose variant and colour are named by the theme. */
export function Text({ variant = 'defaults', color = 'text', style, ...props }: TextProps) {
  const theme = useTheme();
  const [themed, rest] = themedStyle(theme, { color, ...props });
  return <PlainText {...rest} style={[theme.textVariants[variant], themed, style]} />;
}
