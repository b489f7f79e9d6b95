import { StyleSheet, View } from 'react-native';
import { Slider, Text } from '#/kit';
import { px } from '#/theme';
import { formatTime } from '#/utils/formatTime';

/** In seconds. */
type Props = { position: number; duration: number; onSeek: (position: number) => void };

/** The current time of a sound and its duration, with a slider to seek. */
export const SoundProgress = ({ position, duration, onSeek }: Props) => (
  <View style={styles.line}>
    <Text variant="p4" style={styles.time}>
      {formatTime(position)}
    </Text>
    <Slider aria-label="播放进度" value={position} max={duration} onSlidingComplete={onSeek} style={styles.slider} />
    <Text variant="p4" style={styles.time}>
      {formatTime(duration)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  time: { minWidth: px(32), textAlign: 'center', fontVariant: ['tabular-nums'] },
  slider: { flex: 1 },
});
