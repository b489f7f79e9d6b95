import { ActivityIndicator } from 'react-native';
import { themeColors } from '#/theme';

type Props = { size?: number; color?: string };

/** The platform's own spinner, which on iOS comes in two sizes only and is scaled from the nearer one. */
export function Spinner({ size = 20, color }: Props) {
  const isLarge = size > 28;
  return (
    <ActivityIndicator
      size={isLarge ? 'large' : 'small'}
      color={color ?? themeColors.primaryColor}
      style={{ width: size, height: size, transform: [{ scale: size / (isLarge ? 36 : 20) }] }}
    />
  );
}
