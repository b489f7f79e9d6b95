import { type ComponentRef, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { commonImages } from '#/assets/images/common';
import { VideoView } from '#/device/videoView';
import type { VideoHandle } from '#/device/videoViewTypes';
import { ErrorBlock, Icon, Modal, Pressable, Slider, Spinner, Text } from '#/kit';
import { px } from '#/theme';
import { formatTime } from '#/utils/formatTime';
import { useBars } from './useBars';
import { useExclusivePlayback } from './useExclusivePlayback';

type Props = {
  url: string;
  visible: boolean;
  onClose: () => void;
};

const BAR = px(52);

/** Plays a film or a sound over the screen that it is placed in. */
export const VideoPlayerModal = ({ visible, ...player }: Props) => (
  <Modal visible={visible} position="full" motion="slide" onClose={player.onClose}>
    <Player {...player} />
  </Modal>
);

function Player({ url, onClose }: Omit<Props, 'visible'>) {
  const insets = useSafeAreaInsets();
  const [{ position, duration }, setTime] = useState({ position: 0, duration: 0 });
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const bars = useBars(state === 'loaded');
  const [isPlaying, setIsPlaying] = useState(false);
  const film = useRef<VideoHandle>(null);
  const page = useRef<ComponentRef<typeof View>>(null);
  useExclusivePlayback(isPlaying, page, () => film.current?.pause());

  const handleProgress = (currentTime: number, length: number) => {
    setState('loaded');
    setTime({ position: currentTime, duration: Number.isFinite(length) ? length : 0 });
  };
  const seek = (seconds: number) => {
    film.current?.seek(seconds);
    setTime({ position: seconds, duration });
    bars.show();
  };
  return (
    <View ref={page} style={styles.page}>
      <Pressable role="none" accessible={false} activeOpacity={1} style={StyleSheet.absoluteFill} onPress={bars.show}>
        {state === 'failed' ? (
          <View style={[styles.failure, { marginTop: insets.top + BAR, marginBottom: insets.bottom + BAR }]}>
            <ErrorBlock text="加载失败" onRetry={() => setState('loading')} />
          </View>
        ) : (
          <VideoView
            ref={film}
            url={url}
            isStarted={state === 'loaded'}
            hasControls={false}
            onPlayingChange={setIsPlaying}
            onProgress={handleProgress}
            onFail={() => setState('failed')}
          />
        )}
      </Pressable>
      {state === 'loading' && (
        <View pointerEvents="none" style={styles.loading}>
          <Spinner size={px(36)} color="#fff" />
          <Text variant="p2" color="white">
            视频加载中...
          </Text>
        </View>
      )}
      <Animated.View {...bars.touches} style={[styles.bar, { top: 0, paddingTop: insets.top, opacity: bars.opacity }]}>
        <Pressable aria-label="返回" hitSlop={10} onPress={onClose} style={styles.button}>
          <Image source={commonImages.goBackLightIcon} resizeMode="contain" style={styles.back} />
        </Pressable>
      </Animated.View>
      <Animated.View
        {...bars.touches}
        style={[styles.bar, { bottom: 0, paddingBottom: insets.bottom, opacity: bars.opacity }]}
      >
        <Pressable
          key={String(isPlaying)}
          aria-label={isPlaying ? '暂停' : '播放'}
          onPress={() => {
            if (isPlaying) film.current?.pause();
            else film.current?.play();
            bars.show();
          }}
          style={styles.button}
        >
          <Icon name={isPlaying ? 'pause-circle-fill' : 'play-circle-fill'} size={px(32)} color="#fff" />
        </Pressable>
        <Slider
          aria-label="播放进度"
          value={position}
          max={duration}
          onValueChange={seek}
          onSlidingComplete={seek}
          style={styles.progress}
        />
        <Text variant="p3" color="white" style={styles.time}>
          {`${formatTime(position)} / ${formatTime(duration)}`}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  failure: { flex: 1, backgroundColor: '#fff' },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(12),
    backgroundColor: 'rgba(0, 0, 0, .5)',
  },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    paddingHorizontal: px(12),
    backgroundColor: 'rgba(0, 0, 0, .5)',
  },
  button: { width: px(44), height: BAR, alignItems: 'center', justifyContent: 'center' },
  back: { width: px(12), height: px(20) },
  progress: { flex: 1 },
  time: { fontVariant: ['tabular-nums'] },
});
