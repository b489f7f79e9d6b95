import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { openSound, type Sound, type SoundState } from '#/device/soundPlayer';

type Options = {
  /** Is heard as soon as it has come. */
  startsItself?: boolean;
};

/** A sound from the net that its listener steers; times in seconds. */
export function useSound(url: string, { startsItself = false }: Options = {}) {
  const [state, setState] = useState<SoundState>();
  const sound = useRef<Sound>(undefined);
  const awaited = useRef<number>(undefined); // where it is to go on once it has come
  const { duration: length = 0, currentTime = 0, playing = false, hasEnded = false, error } = state ?? {};
  const duration = Number.isFinite(length) ? length : 0;

  const open = (from: string) => {
    sound.current?.release();
    setState(undefined);
    sound.current = openSound(from, (next) => {
      setState(next);
      if (awaited.current === undefined || !(next.duration > 0)) return;
      sound.current?.seek(awaited.current);
      awaited.current = undefined;
    });
  };
  const start = useEffectEvent((from: string) => {
    awaited.current = undefined;
    open(from);
    if (startsItself) sound.current?.play();
  });
  useEffect(() => {
    start(url);
    return () => sound.current?.release();
  }, [url]);

  const playFrom = (seconds: number) => {
    if (error) open(url); // the connection may be back
    const isThere = duration > 0 && !error;
    if (!isThere) awaited.current = seconds;
    sound.current?.play(isThere ? seconds : undefined);
  };
  return {
    duration,
    position: currentTime,
    isPlaying: playing && !hasEnded && !error,
    hasEnded,
    hasFailed: Boolean(error),
    play: () => (error ? playFrom(currentTime) : sound.current?.play()),
    /** Plays from there as soon as it has come. */
    playFrom,
    pause: () => sound.current?.pause(),
    /** Goes there, and plays or rests as before. */
    seek(seconds: number) {
      sound.current?.seek(seconds);
      setState((now) => now && { ...now, currentTime: seconds, hasEnded: false }); // a resting one tells late
    },
  };
}
