import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path } from 'react-native-svg';
import { gradientStops, Pressable, Text } from '#/kit';
import { themeColors, unitWidth } from '#/theme';

type Props = {
  /** 0 to 100 */
  attendRate?: number;
  /** Shown under the percentage; without it the ring has no text. */
  title?: string;
  /** Two or more, from left to right. */
  gradientColorArr?: readonly string[];
  width?: number;
  height?: number;
  onPress?: () => void;
};

/** A ring that fills with a percentage, clockwise from its lowest point. */
export function CirclePercentage({
  attendRate = 0,
  title,
  gradientColorArr = ['#FFEA69', '#FF9F0A'],
  width = 244 * unitWidth,
  height,
  onPress,
}: Props) {
  const rate = Number(attendRate) || 0; // it is NaN if it was calculated as 0 / 0
  const id = useId();
  const content = (
    <View style={[styles.middle, { height: height ?? 244 * unitWidth }]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%" viewBox="0 0 100 100">
          <Defs>
            <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
              {gradientStops(gradientColorArr)}
            </LinearGradient>
          </Defs>
          <Path {...ring} stroke={themeColors.gray50} strokeWidth={30 * unitWidth} />
          {rate !== 0 && (
            <Path
              {...ring}
              stroke={`url(#${id})`}
              strokeWidth={32 * unitWidth}
              strokeDasharray={[(LENGTH * Math.max(rate, 0)) / 100, LENGTH]}
            />
          )}
        </Svg>
      </View>
      {title && (
        <>
          <Text style={styles.rate}>{`${String(rate).slice(0, 4)}%`}</Text>
          <Text style={styles.title}>{title}</Text>
        </>
      )}
    </View>
  );
  const box = { width, height: height ?? 300 * unitWidth };
  if (!onPress) return <View style={box}>{content}</View>;
  return (
    <Pressable activeOpacity={0.8} onPress={onPress} style={box}>
      {content}
    </Pressable>
  );
}

const LENGTH = 2 * Math.PI * 40;
const ring = { d: 'M50 90a40 40 0 0 1 0-80a40 40 0 0 1 0 80', fill: 'none', strokeLinecap: 'round' } as const;

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  rate: { fontSize: 36 * unitWidth, color: themeColors.gray500 },
  title: { marginTop: 5 * unitWidth, fontSize: 24 * unitWidth, color: themeColors.gray500 },
});
