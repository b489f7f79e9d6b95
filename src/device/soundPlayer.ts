import { createAudioPlayer } from 'expo-audio';

export type Sound = {
  /** Goes on where it was paused, and starts anew once it has ended. */
  play(): void;
  pause(): void;
  /** Stops it for good. */
  release(): void;
};

/** A sound from the net. It can be played at once, and is heard as soon as enough of it has come. */
export function openSound(address: string): Sound {
  const player = createAudioPlayer(address);
  return {
    play() {
      if (player.duration > 0 && player.currentTime >= player.duration) void player.seekTo(0);
      player.play();
    },
    pause: () => player.pause(),
    release: () => player.remove(),
  };
}
