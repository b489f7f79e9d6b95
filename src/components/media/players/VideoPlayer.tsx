import { type ComponentRef, useRef, useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { VideoView } from '#/device/videoView';
import type { VideoHandle } from '#/device/videoViewTypes';
import { ErrorBlock, Pressable } from '#/kit';
import { themeColors } from '#/theme';
import { useExclusivePlayback } from './useExclusivePlayback';

type Props = {
  url: string;
  /** The address of a picture that is shown until the user starts the film. */
  cover?: string;
  /** The only film on a page: it loads before the user starts it. */
  isAlone?: boolean;
  /** Plays at once: the viewer has chosen it from a list. */
  autoPlay?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A film behind its cover, until the viewer starts it. */
export function VideoPlayer({ url, cover, isAlone = false, autoPlay = false, style }: Props) {
  const [isStarted, setIsStarted] = useState(autoPlay);
  const [isPlaying, setIsPlaying] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const box = useRef<ComponentRef<typeof View>>(null);
  const film = useRef<VideoHandle>(null);
  useExclusivePlayback(isPlaying, box, () => film.current?.pause());

  const fail = () => {
    setHasFailed(true);
    setIsPlaying(false);
  };
  return (
    <View ref={box} style={[styles.box, style]}>
      {hasFailed ? (
        <View style={styles.failure}>
          <ErrorBlock isSmall={!isAlone} text="视频加载失败" onRetry={() => setHasFailed(false)} />
        </View>
      ) : (
        (isStarted || isAlone) && (
          // Keeps a tap on the film's own controls from pressing the card around it.
          <Pressable role="none" accessible={false} focusable={false} activeOpacity={1} style={StyleSheet.absoluteFill}>
            <VideoView ref={film} url={url} isStarted={isStarted} onPlayingChange={setIsPlaying} onFail={fail} />
          </Pressable>
        )
      )}
      {!isStarted && !hasFailed && (
        <Pressable aria-label="播放" onPress={() => setIsStarted(true)} style={styles.cover}>
          {cover && <Image source={{ uri: cover }} resizeMode="contain" style={StyleSheet.absoluteFill} />}
          <Image source={commonImages.playerIcon} style={styles.icon} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: themeColors.black },
  failure: { flex: 1, backgroundColor: '#fff' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 40, height: 40 },
});
