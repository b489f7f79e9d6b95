import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';

/** A text as a QR code. It has no margin: put it on a white background. */
export function QrCode({ text, size }: { text: string; size: number }) {
  const { data, size: cells } = encode(text, { border: 0 });
  const path = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : ''))).join('');
  return (
    // Workaround: on phones, react-native-svg ignores the `aria-label` of an `Svg`. Remove this view when it no longer does.
    <View accessible role="img" aria-label="二维码">
      <Svg width={size} height={size} viewBox={`0 0 ${cells} ${cells}`}>
        <Path d={path} fill="#000" />
      </Svg>
    </View>
  );
}
