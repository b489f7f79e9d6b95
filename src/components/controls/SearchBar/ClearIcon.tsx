import Svg, { Circle, Path } from 'react-native-svg';

/** A white cross in a circle. */
export function ClearIcon() {
  return (
    <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" stroke="#fff" strokeLinecap="round">
      <Circle cx={8} cy={8} r={6.5} />
      <Path d="M5.8 5.8l4.4 4.4M10.2 5.8l-4.4 4.4" strokeWidth={1.2} />
    </Svg>
  );
}
