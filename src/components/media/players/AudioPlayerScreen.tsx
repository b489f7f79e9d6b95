import { type ComponentRef, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { babyTaskImages } from '#/assets/images/babyTask';
import { Pressable, Text } from '#/kit';
import { readableColor, unitWidth } from '#/theme';
import { useExclusivePlayback } from './useExclusivePlayback';
import { useVoice } from './useVoice';

/** The player for one voice clip inside a page. Despite its name it isn't a screen. */
export function AudioPlayerScreen({ filePath }: { filePath: string }) {
  const { isPlaying, secondsLeft, play, pause } = useVoice(filePath);
  const box = useRef<ComponentRef<typeof View>>(null);
  useExclusivePlayback(isPlaying, box, pause);
  return (
    <View ref={box} style={styles.row}>
      {isPlaying ? (
        <Pressable key="pause" aria-label="暂停语音" hitSlop={8} onPress={pause}>
          <Image source={babyTaskImages.pauseIcon} style={styles.button} />
        </Pressable>
      ) : (
        <Pressable key="play" aria-label="播放语音" hitSlop={8} onPress={play}>
          <Image source={babyTaskImages.playIcon} style={styles.button} />
        </Pressable>
      )}
      <Image source={babyTaskImages.AudioWave} resizeMode="contain" style={styles.wave} />
      <Text fontSize={14} style={styles.seconds}>
        {secondsLeft}s
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 * unitWidth },
  button: { width: 64 * unitWidth, height: 64 * unitWidth },
  wave: { width: 236 * unitWidth, height: 60 * unitWidth },
  seconds: { color: readableColor('#31C5FF'), fontVariant: ['tabular-nums'] },
});
