import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Text, useTheme } from '../../kit';
import { useObsStore } from '../../store/useObsStore';

const SIZE = 50;
const STROKE = 5;
const RADIUS = (SIZE - STROKE) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

/** How far a large video is: first with its compression, then on its way. */
export function UploadProgress() {
  const { colors } = useTheme();
  const percent = useObsStore((state) => Math.ceil(state.progress * 100));
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: STROKE, fill: 'none' };
  return (
    <View
      role="progressbar"
      aria-valuenow={percent}
      style={{ width: 100, height: 100, alignItems: 'center', justifyContent: 'center', gap: 8 }}
    >
      <Text variant="p1">上传中</Text>
      <View style={{ alignItems: 'center', justifyContent: 'center' }}>
        <Svg width={SIZE} height={SIZE} style={{ transform: [{ rotate: '-90deg' }] }}>
          <Circle {...ring} stroke={colors.gray100} />
          <Circle {...ring} stroke={colors.primaryColor} strokeDasharray={`${(LENGTH * percent) / 100} ${LENGTH}`} />
        </Svg>
        <Text variant="p3" style={{ position: 'absolute' }}>
          {percent}%
        </Text>
      </View>
    </View>
  );
}
