import { useEffect, useRef, useState } from 'react';
import { openSound, type Sound, type SoundState } from '#/device/soundPlayer';
import { toast } from '#/kit';
import type { AudioTrack } from '#/screens/book/requests/books';

/** Plays one track of a list at a time. It never goes on to the next by itself. */
export function usePlaylist(tracks: readonly AudioTrack[]) {
  const [current, setCurrent] = useState<string>();
  const [state, setState] = useState<SoundState>();
  const [isRepeated, setIsRepeated] = useState(false);
  const sound = useRef<Sound>(undefined);
  useEffect(() => () => sound.current?.release(), []);

  const { duration = 0, currentTime = 0, playing = false, error } = state ?? {};
  // A repeated track passes its end while it plays.
  const hasEnded = state?.hasEnded === true && !(isRepeated && playing);

  const open = (url: string) => {
    sound.current?.release();
    setState(undefined);
    setCurrent(url);
    const opened = openSound(url, (next) => {
      setState(next);
      if (next.error) toast.middle('音频播放失败，请稍后再试');
    });
    opened.repeat(isRepeated);
    opened.play();
    sound.current = opened;
  };
  const playSound = ({ url }: AudioTrack) => {
    if (url === current && !error) sound.current?.play();
    else open(url);
  };
  const step = (by: 1 | -1, atEnd: string) => {
    if (current === undefined) return;
    const next = tracks[tracks.findIndex(({ url }) => url === current) + by];
    if (next) open(next.url);
    else toast.middle(atEnd);
  };
  const pause = () => sound.current?.pause();

  return {
    current,
    isPlaying: playing && !hasEnded,
    // The length of some recordings is never known: they have loaded once they play.
    isLoading: current !== undefined && duration === 0 && currentTime === 0 && !error,
    isRepeated,
    /** Whole seconds. */
    duration: Math.floor(duration),
    position: hasEnded ? 0 : Math.floor(currentTime),
    playSound,
    pause,
    togglePlay() {
      const track = tracks.find(({ url }) => url === current) ?? tracks[0];
      if (playing && !hasEnded) pause();
      else if (track) playSound(track);
    },
    playPrevious: () => step(-1, '已经是第一首了'),
    playNext: () => step(1, '已经是最后一首了'),
    toggleRepeat() {
      sound.current?.repeat(!isRepeated);
      setIsRepeated(!isRepeated);
    },
    onSeek: (seconds: number) => sound.current?.play(Math.round(seconds)),
  };
}
