import { type AudioStatus, createAudioPlayer } from 'expo-audio';
import { prepareToPlay } from './audioMode';

export type Sound = {
  /** Goes on where it was paused, or from a second of it, and starts anew once it has ended. */
  play(from?: number): void;
  pause(): void;
  /** Goes to a second of it, and plays or rests there as before. */
  seek(seconds: number): void;
  /** Begins again by itself at its end. */
  repeat(isOn: boolean): void;
  /** Stops it for good. */
  release(): void;
};

/** How a sound stands; times in seconds. */
export type SoundState = Pick<AudioStatus, 'duration' | 'currentTime' | 'playing' | 'error'> & { hasEnded: boolean };

/**
 * A sound from the net. It can be played at once, and is heard as soon as enough of it has come. `onChange` hears how it
 * stands, ten times a second while it plays. One that is broken stays so: another one has to be opened.
 */
export function openSound(address: string, onChange?: (state: SoundState) => void): Sound {
  prepareToPlay();
  const player = createAudioPlayer(address, { updateInterval: onChange ? 100 : undefined });
  let isWanted = false;
  // A phone tells of these once, and a moment later how the sound stands without them.
  let error: string | null = null;
  let hasFinished = false; // an iPhone's last moment may lie before the `duration`
  const isAtEnd = ({ duration, currentTime }: Pick<AudioStatus, 'duration' | 'currentTime'>) =>
    hasFinished || (duration > 0 && currentTime >= duration);

  const listening = player.addListener('playbackStatusUpdate', (state) => {
    error ??= state.error;
    hasFinished ||= state.didJustFinish;
    isWanted &&= !state.didJustFinish;
    onChange?.({ ...state, playing: state.playing && isWanted, error, hasEnded: isAtEnd(state) });
    // It would play on as soon as it is sent back; after a call, or unlocked, an iPhone goes on with what was paused.
    if (!isWanted && (state.didJustFinish || state.playing)) player.pause();
  });
  const seek = (seconds: number) => {
    hasFinished = false;
    void player.seekTo(seconds);
  };
  return {
    play(from) {
      if (from !== undefined || isAtEnd(player)) seek(from ?? 0);
      isWanted = true;
      player.play();
    },
    pause() {
      if (!isWanted) return; // a page with many voices pauses them all
      isWanted = false;
      player.pause();
    },
    seek,
    repeat(isOn) {
      player.loop = isOn;
    },
    release() {
      listening.remove();
      player.release(); // `remove` would let it be heard until the script's memory is next cleared
    },
  };
}
