import { type AudioStatus, createAudioPlayer } from 'expo-audio';
import { prepareToPlay } from './audioMode';

export type Sound = {
  /** Continues where it was paused, or at `from`, in seconds. A sound that has ended starts from the beginning. */
  play(from?: number): void;
  pause(): void;
  /** Moves to a position without starting or pausing the sound. */
  seek(seconds: number): void;
  /** Whether the sound starts again when it has ended. */
  repeat(isOn: boolean): void;
  /** Stops the sound and releases the native player. */
  release(): void;
};

/** The state of a sound; times are in seconds. */
export type SoundState = Pick<AudioStatus, 'duration' | 'currentTime' | 'playing' | 'error'> & { hasEnded: boolean };

/**
 * Opens a sound from the net. `play` may be called at once: the sound starts as soon as enough of it has loaded. `onChange` is
 * called with the state, ten times a second while the sound plays. After an error the sound can't be played any more: open it
 * again.
 */
export function openSound(address: string, onChange?: (state: SoundState) => void): Sound {
  prepareToPlay();
  const player = createAudioPlayer(address, { updateInterval: onChange ? 100 : undefined });
  let shouldPlay = false;
  // Workaround: expo-audio reports an error, and the end of a sound, only once: the next state no longer has it. Remove it when the
  // state keeps both.
  let error: string | null = null;
  let hasFinished = false; // an iPhone's sound may end before its `duration`
  const isAtEnd = ({ duration, currentTime }: Pick<AudioStatus, 'duration' | 'currentTime'>) =>
    hasFinished || (duration > 0 && currentTime >= duration);

  const subscription = player.addListener('playbackStatusUpdate', (state) => {
    error ??= state.error;
    hasFinished ||= state.didJustFinish;
    shouldPlay &&= !state.didJustFinish;
    onChange?.({ ...state, playing: state.playing && shouldPlay, error, hasEnded: isAtEnd(state) });
    // Workaround: expo-audio plays a sound that has ended again as soon as `seek` moves it back. On an iPhone it also resumes a
    // paused sound after a call, or when the phone is unlocked. Remove it when such sounds stay paused.
    if (!shouldPlay && (state.didJustFinish || state.playing)) player.pause();
  });
  const seek = (seconds: number) => {
    hasFinished = false;
    void player.seekTo(seconds);
  };
  return {
    play(from) {
      if (from !== undefined || isAtEnd(player)) seek(from ?? 0);
      shouldPlay = true;
      player.play();
    },
    pause() {
      if (!shouldPlay) return; // a page may pause all its sounds at once
      shouldPlay = false;
      player.pause();
    },
    seek,
    repeat(isOn) {
      player.loop = isOn;
    },
    release() {
      subscription.remove();
      player.release(); // after `remove` the sound would go on until the next garbage collection
    },
  };
}
