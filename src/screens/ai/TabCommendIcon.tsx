import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '#/kit';
import { themeColors } from '#/theme';

type Props = {
  width?: number;
  height?: number;
  /** The length of the wave in units of the `viewBox`: a longer wave looks thinner. */
  length?: number;
  colors?: readonly [string, string];
};

/** A wave under a word. */
export function TabCommendIcon({
  width = 60,
  height = 30,
  length = 85,
  colors = [themeColors.primaryColor3D, themeColors.primary400],
}: Props) {
  const id = useId();
  const x = (part: number) => 5 + part * length;
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${length + 15} 40`} fill="none" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
          {gradientStops(colors)}
        </LinearGradient>
      </Defs>
      <Path
        d={`M5 25L${x(0.35)} 15C${x(0.5)} 5 ${x(0.55)} 35 ${x(0.75)} 25L${x(1)} 15`}
        stroke={`url(#${id})`}
        strokeWidth={15}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
