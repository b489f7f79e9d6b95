import { create } from 'zustand';
import { openSound, type Sound } from '#/device/soundPlayer';

type AudioState = {
  /** The address of the current music; "" if there is none. */
  track: string;
  isPlaying: boolean;
  sound?: Sound;
  /** Plays this track and stops any other. If it is the current one already, pauses or resumes it. */
  play(track: string): void;
  pause(): void;
  stop(): void;
};

/** Plays one track at a time. It continues when the user goes to another screen. */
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
