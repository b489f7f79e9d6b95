import Svg, { Path } from 'react-native-svg';
import { iconPaths } from '#/assets/images/icons';
import { themeColors } from '#/theme';

export type IconName = keyof typeof iconPaths;

type Props = { name: IconName; size?: number; color?: string };

/** An icon in one colour. To add an icon, put its name into src/assets/icons.json and run `node scripts/setup.mjs`. */
export function Icon({ name, size = 24, color }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 256 256" aria-hidden style={[{ flexShrink: 0, position: 'relative' }]}>
      <Path d={iconPaths[name]} fill={color ?? themeColors.gray500} />
    </Svg>
  );
}
