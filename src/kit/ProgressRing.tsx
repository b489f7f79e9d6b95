import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { themeColors } from '#/theme';

type Props = {
  /** 0 to 100 */
  percent: number;
  size?: number;
  stroke?: number;
  /** Shown in the middle. */
  children?: ReactNode;
};

export function ProgressRing({ percent, size = 50, stroke = 5, children }: Props) {
  const radius = (size - stroke) / 2;
  const length = 2 * Math.PI * radius;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: stroke, fill: 'none' };
  return (
    <View role="progressbar" aria-valuenow={percent} style={{ width: size, height: size }}>
      <Svg width={size} height={size} style={[styles.fromTop]}>
        <Circle {...ring} stroke={themeColors.gray100} />
        <Circle
          {...ring}
          stroke={themeColors.primaryColor}
          strokeDasharray={[(length * percent) / 100, length]}
          strokeLinecap={percent > 0 ? 'round' : 'butt'}
        />
      </Svg>
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  fromTop: { transform: [{ rotate: '-90deg' }] },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
