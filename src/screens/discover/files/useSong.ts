/*
 * Opens a sound for `url`, starts it and copies each state it reports into React state. The
 * returned controls reach the sound through a ref, and a new `url` or an unmount releases the old
 * one.
 */
import { useEffect, useRef, useState } from 'react';
import { openSound, type Sound, type SoundState } from '#/device/soundPlayer';

/** Plays a song at once, and then as its listener wants. */
export function useSong(url: string) {
  const [state, setState] = useState<SoundState>();
  const sound = useRef<Sound>(undefined);
  useEffect(() => {
    const opened = openSound(url, setState);
    opened.play();
    sound.current = opened;
    return () => opened.release();
  }, [url]);
  // Until the first report, these defaults read as a stopped sound of length 0.
  const { duration = 0, currentTime = 0, playing = false, didJustFinish = false, error } = state ?? {};
  return {
    duration: Number.isFinite(duration) ? duration : 0,
    position: currentTime,
    isPlaying: playing && !didJustFinish,
    hasFailed: Boolean(error),
    play: () => sound.current?.play(),
    pause: () => sound.current?.pause(),
    seek: (seconds: number) => sound.current?.seek(seconds),
  };
}
