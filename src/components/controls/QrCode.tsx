import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';

/** A text as a code for another phone's camera, without a margin: lay it on white. */
export function QrCode({ text, size }: { text: string; size: number }) {
  const { data, size: cells } = encode(text, { border: 0 });
  const path = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : ''))).join('');
  return (
    <Svg role="img" aria-label="二维码" width={size} height={size} viewBox={`0 0 ${cells} ${cells}`}>
      <Path d={path} fill="#000" />
    </Svg>
  );
}
