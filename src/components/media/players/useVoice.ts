import { useEffect, useEffectEvent, useRef } from 'react';
import { alert } from '#/kit';
import { useSound } from './useSound';

/** Plays a voice clip, with the seconds that are left. Shows a message if the clip is broken. */
export function useVoice(address: string) {
  const { duration, position, isPlaying, hasEnded, hasFailed, play, pause } = useSound(address);
  const hasPressedPlay = useRef(false);
  const fail = useEffectEvent(() => {
    showBrokenAlert(hasPressedPlay.current ? 2 : 1);
    hasPressedPlay.current = false;
  });
  useEffect(() => {
    if (hasFailed) fail();
  }, [hasFailed]);
  return {
    isPlaying,
    secondsLeft: Math.ceil(hasEnded ? duration : duration - position),
    play() {
      hasPressedPlay.current = true;
      play();
    },
    pause,
  };
}

let shownAt = Number.NEGATIVE_INFINITY;

/** `code`: 1 it can't be loaded, 2 it can't be played. A page with many broken clips says so once. */
function showBrokenAlert(code: 1 | 2) {
  if (code === 1 && performance.now() - shownAt < 5000) return;
  shownAt = performance.now();
  alert({ title: 'Notice', content: `audio file error. (Error code : ${code})` });
}
