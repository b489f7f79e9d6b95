import Svg, { Circle, Ellipse, Path } from 'react-native-svg';
import { themeColors } from '#/theme';

/** A sleeping cloud, in the colours of the build. */
export function ErrorPicture() {
  const line = { fill: 'none', stroke: themeColors.contentSecondary, strokeWidth: 3, strokeLinecap: 'round' } as const;
  return (
    <Svg width={140} height={120} viewBox="0 0 140 120">
      <Ellipse cx={70} cy={106} rx={38} ry={5} fill={themeColors.gray50} />
      <Circle cx={104} cy={34} r={16} fill={themeColors.primary400} opacity={0.5} />
      <Path
        d="M40 92a22 22 0 0 1-3-43.800A33 33 0 0 1 99 42a25 25 0 0 1 3 50Z"
        fill={themeColors.white}
        stroke={themeColors.primary400}
        strokeWidth={3}
        strokeLinejoin="round"
      />
      <Path d="M50 66q5 5 10 0M80 66q5 5 10 0" {...line} />
      <Path d="M65 78q5-4 10 0" {...line} />
      <Circle cx={46} cy={75} r={4} fill={themeColors.dangerColor} opacity={0.25} />
      <Circle cx={94} cy={75} r={4} fill={themeColors.dangerColor} opacity={0.25} />
    </Svg>
  );
}
