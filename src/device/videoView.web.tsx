import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoViewProps } from './videoViewTypes';

export function VideoView({
  url,
  isStarted,
  hasControls = true,
  onPlayingChange,
  onProgress,
  onFail,
  ref,
}: VideoViewProps) {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    play: () => play(video.current),
    pause: () => video.current?.pause(),
    seek: (time) => {
      if (video.current) video.current.currentTime = time;
    },
  }));
  useEffect(() => {
    if (isStarted) play(video.current);
  }, [isStarted]);
  const reportProgress = ({ currentTarget: { currentTime, duration } }: { currentTarget: HTMLVideoElement }) =>
    onProgress?.(currentTime, duration);

  return (
    // biome-ignore lint/a11y/useMediaCaption: the films of the school have no captions
    <video
      ref={video}
      src={url}
      controls={isStarted && hasControls}
      controlsList="nofullscreen"
      disablePictureInPicture
      playsInline
      onPlaying={() => onPlayingChange(true)}
      onPause={() => onPlayingChange(false)}
      onLoadedMetadata={reportProgress}
      onTimeUpdate={reportProgress}
      onError={onFail}
      style={{ width: '100%', height: '100%' }}
    />
  );
}

/** `play` fails if the video is removed before it has begun, or if the browser needs a tap of the user first. */
const play = (video: HTMLVideoElement | null) => void video?.play().catch(() => {});
