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
  const film = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    play: () => play(film.current),
    pause: () => film.current?.pause(),
    seek: (time) => {
      if (film.current) film.current.currentTime = time;
    },
  }));
  useEffect(() => {
    if (isStarted) play(film.current);
  }, [isStarted]);
  const tell = ({ currentTarget: { currentTime, duration } }: { currentTarget: HTMLVideoElement }) =>
    onProgress?.(currentTime, duration);

  return (
    // biome-ignore lint/a11y/useMediaCaption: the films of the school have no captions
    <video
      ref={film}
      src={url}
      controls={isStarted && hasControls}
      controlsList="nofullscreen"
      disablePictureInPicture
      playsInline
      onPlaying={() => onPlayingChange(true)}
      onPause={() => onPlayingChange(false)}
      onLoadedMetadata={tell}
      onTimeUpdate={tell}
      onError={onFail}
      style={{ width: '100%', height: '100%' }}
    />
  );
}

/** `play` fails if the video is removed before it has begun, or if the browser wants a tap of the user first. */
const play = (film: HTMLVideoElement | null) => void film?.play().catch(() => {});
