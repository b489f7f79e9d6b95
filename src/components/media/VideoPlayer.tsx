/*
 * Lays a cover with a play icon over a film view. A press removes the cover and tells the film
 * view to start; a failure replaces both with an error block that offers a retry.
 */
import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { VideoView } from '#/device/videoView';
import { ErrorBlock, Pressable } from '#/kit';
import { themeColors } from '#/theme';

type Props = {
  url: string;
  /** The address of a picture that stands for the film until it plays. */
  cover?: string;
  style?: StyleProp<ViewStyle>;
};

/** A film behind its cover, until the viewer starts it. */
export function VideoPlayer({ url, cover, style }: Props) {
  // Kept through a failure: after a retry the film view is mounted as already started, without the
  // cover.
  const [isStarted, setIsStarted] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  // Returning here unmounts the film view, so a retry begins with a new one.
  if (hasFailed) return <ErrorBlock text="视频加载失败" onRetry={() => setHasFailed(false)} />;
  return (
    <View style={[styles.box, style]}>
      <VideoView url={url} isStarted={isStarted} onFail={() => setHasFailed(true)} />
      {!isStarted && (
        <Pressable aria-label="播放" onPress={() => setIsStarted(true)} style={styles.cover}>
          {cover && <Image source={{ uri: cover }} resizeMode="contain" style={StyleSheet.absoluteFill} />}
          <Image source={commonImages.playerIcon} style={styles.icon} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The cover fills the box, so a press anywhere on it starts the film.
 */
const styles = StyleSheet.create({
  box: { backgroundColor: themeColors.black },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 40, height: 40 },
});
