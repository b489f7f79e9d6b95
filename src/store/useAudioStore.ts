import { create } from 'zustand';
import { openSound, type Sound } from '#/device/soundPlayer';

type AudioState = {
  /** The address of the music that is current; "" for none. */
  track: string;
  isPlaying: boolean;
  sound?: Sound;
  /** Starts a music in place of any other. The current one is paused by it, or goes on. */
  play(track: string): void;
  pause(): void;
  stop(): void;
};

/** One music at a time, which plays on from screen to screen. */
export const useAudioStore = create<AudioState>()((set, get) => ({
  track: '',
  isPlaying: false,
  play(track) {
    const { sound, track: current, isPlaying, pause, stop } = get();
    if (sound && track === current) {
      if (isPlaying) return pause();
      sound.play();
      return set({ isPlaying: true });
    }
    stop();
    if (!track) return;
    const next = openSound(track);
    next.play();
    set({ track, sound: next, isPlaying: true });
  },
  pause() {
    get().sound?.pause();
    set({ isPlaying: false });
  },
  stop() {
    get().sound?.release();
    set({ track: '', sound: undefined, isPlaying: false });
  },
}));
