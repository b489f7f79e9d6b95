import { ActivityIndicator } from 'react-native';
import { themeColors } from '#/theme';

type Props = { size?: number; color?: string };

/** The system's own spinner. iOS has only two sizes of it, so it is scaled from the nearer one. */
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
