import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoViewProps } from './videoViewTypes';

export function VideoView({ url, isStarted, onPlayingChange, onFail, ref }: VideoViewProps) {
  const film = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({ pause: () => film.current?.pause() }), []);
  useEffect(() => {
    if (isStarted) film.current?.play().catch(() => {}); // left before it began, or the browser wants a press first
  }, [isStarted]);

  return (
    // biome-ignore lint/a11y/useMediaCaption: the films of the school have no captions
    <video
      ref={film}
      src={url}
      controls={isStarted}
      controlsList="nofullscreen"
      disablePictureInPicture
      playsInline
      onPlaying={() => onPlayingChange(true)}
      onPause={() => onPlayingChange(false)}
      onError={onFail}
      style={{ width: '100%', height: '100%' }}
    />
  );
}
