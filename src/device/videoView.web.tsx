import { useEffect, useRef } from 'react';
import type { VideoViewProps } from './videoViewTypes';

export function VideoView({ url, isStarted, onFail }: VideoViewProps) {
  const film = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (isStarted) film.current?.play().catch(() => {}); // left before it began, or the browser wants a press first
  }, [isStarted]);

  useEffect(() => {
    const pause = () => document.hidden && film.current?.pause();
    document.addEventListener('visibilitychange', pause);
    return () => document.removeEventListener('visibilitychange', pause);
  }, []);

  return (
    // biome-ignore lint/a11y/useMediaCaption: the films of the school have no captions
    <video
      ref={film}
      src={url}
      controls={isStarted}
      controlsList="nofullscreen"
      disablePictureInPicture
      playsInline
      onError={onFail}
      style={{ width: '100%', height: '100%' }}
    />
  );
}
