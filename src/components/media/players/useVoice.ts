import { useEffect, useEffectEvent, useRef } from 'react';
import { alert } from '#/kit';
import { useSound } from './useSound';

/** Plays a voice clip, with the seconds that are left. Shows a message if the clip is broken. */
export function useVoice(address: string) {
  const { duration, position, isPlaying, hasEnded, hasFailed, play, pause } = useSound(address);
  const isWanted = useRef(false); // the user has pressed play
  const fail = useEffectEvent(() => {
    sayBroken(isWanted.current ? 2 : 1);
    isWanted.current = false;
  });
  useEffect(() => {
    if (hasFailed) fail();
  }, [hasFailed]);
  return {
    isPlaying,
    secondsLeft: Math.ceil(hasEnded ? duration : duration - position),
    play() {
      isWanted.current = true;
      play();
    },
    pause,
  };
}

let saidAt = Number.NEGATIVE_INFINITY;

/** `code`: 1 it can't be loaded, 2 it can't be played. A page with many broken clips says so once. */
function sayBroken(code: 1 | 2) {
  if (code === 1 && performance.now() - saidAt < 5000) return;
  saidAt = performance.now();
  alert({ title: 'Notice', content: `audio file error. (Error code : ${code})` });
}
