import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { openSound, type Sound, type SoundState } from '#/device/soundPlayer';
import { alert } from '#/kit';

/** Loads a clip, which tells its length, and plays it. */
export function useVoice(address: string) {
  const [state, setState] = useState<SoundState>();
  const sound = useRef<Sound>(undefined);
  const hasFailed = useRef(false);
  const isWanted = useRef(false); // the user has pressed play

  const open = (from: string) => {
    sound.current?.release();
    hasFailed.current = false;
    isWanted.current = false;
    sound.current = openSound(from, (next) => {
      setState(next);
      if (next.error && !hasFailed.current) sayBroken(isWanted.current ? 2 : 1);
      hasFailed.current ||= Boolean(next.error);
    });
  };
  const load = useEffectEvent(open);
  useEffect(() => {
    load(address);
    return () => sound.current?.release();
  }, [address]);

  const { duration = 0, currentTime = 0, playing = false, didJustFinish = false, error } = state ?? {};
  const hasEnded = didJustFinish || Boolean(error) || (duration > 0 && currentTime >= duration);
  return {
    isPlaying: playing && !hasEnded,
    secondsLeft: Math.ceil(hasEnded ? duration : duration - currentTime),
    play() {
      if (hasFailed.current) open(address); // the connection may be back
      isWanted.current = true;
      sound.current?.play();
    },
    pause: () => sound.current?.pause(),
  };
}

let saidAt = Number.NEGATIVE_INFINITY;

/** `code`: 1 it can't be loaded, 2 it can't be played. A page with many broken clips says so once. */
function sayBroken(code: 1 | 2) {
  if (code === 1 && performance.now() - saidAt < 5000) return;
  saidAt = performance.now();
  alert({ title: 'Notice', content: `audio file error. (Error code : ${code})` });
}
