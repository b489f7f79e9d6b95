import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { openSound, type Sound, type SoundState } from '#/device/soundPlayer';

type Options = {
  /** Plays as soon as the sound has loaded. */
  autoPlay?: boolean;
};

/** Plays a sound by its address, and lets the user control it. Times are in seconds. */
export function useSound(url: string, { autoPlay = false }: Options = {}) {
  const [state, setState] = useState<SoundState>();
  const sound = useRef<Sound>(undefined);
  const pendingPosition = useRef<number>(undefined); // the second to play from once the sound has loaded
  const { duration: length = 0, currentTime = 0, playing = false, hasEnded = false, error } = state ?? {};
  const duration = Number.isFinite(length) ? length : 0;

  const open = (source: string) => {
    sound.current?.release();
    setState(undefined);
    sound.current = openSound(source, (next) => {
      setState(next);
      if (pendingPosition.current === undefined || !(next.duration > 0)) return;
      sound.current?.seek(pendingPosition.current);
      pendingPosition.current = undefined;
    });
  };
  const start = useEffectEvent((source: string) => {
    pendingPosition.current = undefined;
    open(source);
    if (autoPlay) sound.current?.play();
  });
  useEffect(() => {
    start(url);
    return () => sound.current?.release();
  }, [url]);

  const playFrom = (seconds: number) => {
    if (error) open(url); // the connection may be back
    const isLoaded = duration > 0 && !error;
    if (!isLoaded) pendingPosition.current = seconds;
    sound.current?.play(isLoaded ? seconds : undefined);
  };
  return {
    duration,
    position: currentTime,
    isPlaying: playing && !hasEnded && !error,
    hasEnded,
    hasFailed: Boolean(error),
    play: () => (error ? playFrom(currentTime) : sound.current?.play()),
    /** Plays from the given second, as soon as the sound has loaded. */
    playFrom,
    pause: () => sound.current?.pause(),
    /** Goes to the given second, and stays playing or paused. */
    seek(seconds: number) {
      sound.current?.seek(seconds);
      // Shown at once: a paused sound reports its new position late.
      setState((before) => before && { ...before, currentTime: seconds, hasEnded: false });
    },
  };
}
