import { useEventListener } from 'expo';
import { VideoView as PhoneVideoView, useVideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import type { VideoViewProps } from './videoViewTypes';

/** A film that fills its parent. */
export function VideoView({ url, isStarted, onPlayingChange, onFail, ref }: VideoViewProps) {
  const player = useVideoPlayer(url);
  useImperativeHandle(ref, () => ({ pause: () => player.pause() }), [player]);
  useEffect(() => {
    if (isStarted) player.play();
  }, [player, isStarted]);

  useEventListener(player, 'playingChange', ({ isPlaying }) => onPlayingChange(isPlaying));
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
