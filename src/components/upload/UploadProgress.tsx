import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Text, useTheme } from '../../kit';
import { useObsStore } from '../../store/useObsStore';

/** How far a large video is: first with its compression, then on its way. */
export function UploadProgress() {
  const { colors } = useTheme();
  const percent = useObsStore((state) => Math.ceil(state.progress * 100));
  return (
    <View role="progressbar" aria-valuenow={percent} style={styles.box}>
      <Text variant="p1">上传中</Text>
      <View style={styles.ring}>
        <Svg width={50} height={50} style={StyleSheet.absoluteFill}>
          <Path {...ring} stroke={colors.gray100} />
          <Path {...ring} stroke={colors.primaryColor} strokeDasharray={[(LENGTH * percent) / 100, LENGTH]} />
        </Svg>
        <Text variant="p3">{percent}%</Text>
      </View>
    </View>
  );
}

/** Clockwise from the top. */
const ring = { d: 'M25 2.5a22.5 22.5 0 0 1 0 45a22.5 22.5 0 0 1 0-45', fill: 'none', strokeWidth: 5 };
const LENGTH = 2 * Math.PI * 22.5;

const styles = StyleSheet.create({
  box: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center', gap: 8 },
  ring: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
