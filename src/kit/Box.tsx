import { View, type ViewProps } from 'react-native';
import { type ThemedProps, themedStyle } from './themedStyle';
import { useTheme } from './useTheme';

export type BoxProps = ViewProps & Omit<ThemedProps, 'color'>;

/** A view that takes spacing, colours and corners by the theme's names. */
export function Box({ style, ...props }: BoxProps) {
  const [themed, rest] = themedStyle(useTheme(), props);
  return <View {...rest} style={[themed, style]} />;
}
