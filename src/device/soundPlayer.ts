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
export type SoundState = Pick<AudioStatus, 'duration' | 'currentTime' | 'playing' | 'didJustFinish' | 'error'>;

/**
 * A sound from the net. It can be played at once, and is heard as soon as enough of it has come. `onChange` hears how it
 * stands, ten times a second while it plays.
 */
export function openSound(address: string, onChange?: (state: SoundState) => void): Sound {
  prepareToPlay();
  const player = createAudioPlayer(address, { updateInterval: onChange ? 100 : undefined });
  const listening =
    onChange &&
    player.addListener('playbackStatusUpdate', (state) => {
      onChange(state);
      if (state.didJustFinish) player.pause(); // or it would play on as soon as it is sent back
    });
  return {
    play(from) {
      const hasEnded = player.duration > 0 && player.currentTime >= player.duration;
      if (from !== undefined || hasEnded) void player.seekTo(from ?? 0);
      player.play();
    },
    pause: () => player.pause(),
    seek: (seconds) => void player.seekTo(seconds),
    repeat(isOn) {
      player.loop = isOn;
    },
    release() {
      listening?.remove();
      player.remove();
    },
  };
}
