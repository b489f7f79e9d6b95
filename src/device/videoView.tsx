import { useEventListener } from 'expo';
import { VideoView as PhoneVideoView, useVideoPlayer } from 'expo-video';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import type { VideoViewProps } from './videoViewTypes';

/** A film that fills its parent. It pauses when the app is no longer in front. */
export function VideoView({ url, isStarted, onFail }: VideoViewProps) {
  const player = useVideoPlayer(url);
  useEffect(() => {
    if (isStarted) player.play();
  }, [player, isStarted]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') player.pause();
    });
    return () => subscription.remove();
  }, [player]);

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onFail();
  });

  return (
    <PhoneVideoView
      player={player}
      nativeControls={isStarted}
      fullscreenOptions={{ enable: false }}
      style={{ width: '100%', height: '100%' }}
    />
  );
}
