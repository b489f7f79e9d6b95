import { useEventListener } from 'expo';
import { VideoView as PhoneVideoView, useVideoPlayer, type VideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import type { VideoViewProps } from './videoViewTypes';

/** Plays a video that fills its parent, or a sound. */
export function VideoView({
  url,
  isStarted,
  hasControls = true,
  onPlayingChange,
  onProgress,
  onFail,
  ref,
}: VideoViewProps) {
  const player = useVideoPlayer(url, (newPlayer) => {
    if (onProgress) newPlayer.timeUpdateEventInterval = 0.25;
  });
  useImperativeHandle(
    ref,
    () => ({ play: () => play(player), pause: () => player.pause(), seek: (time) => seek(player, time) }),
    [player],
  );
  useEffect(() => {
    if (isStarted) player.play();
  }, [player, isStarted]);

  useEventListener(player, 'playingChange', ({ isPlaying }) => onPlayingChange(isPlaying));
  // Workaround: on Android, expo-video reports a negative duration if it doesn't know the length. On an iPhone it sends `sourceLoad`
  // even on errors. Remove it when both have ended.
  const reportProgress = (time: number, duration: number) => {
    if (player.status !== 'error') onProgress?.(time, Math.max(duration, 0));
  };
  useEventListener(player, 'sourceLoad', ({ duration }) => reportProgress(0, duration));
  useEventListener(player, 'timeUpdate', ({ currentTime }) => reportProgress(currentTime, player.duration));
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onFail();
  });

  return (
    <PhoneVideoView
      player={player}
      nativeControls={isStarted && hasControls}
      fullscreenOptions={{ enable: false }}
      style={{ width: '100%', height: '100%' }}
    />
  );
}

/** Starts from the beginning if the video has ended. The last position may be a little before the end. */
function play(player: VideoPlayer) {
  if (player.duration > 0 && player.currentTime > player.duration - 0.3) player.replay();
  player.play();
}

function seek(player: VideoPlayer, time: number) {
  player.currentTime = time;
}
