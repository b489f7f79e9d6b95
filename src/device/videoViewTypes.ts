import type { Ref } from 'react';

/** Times are in seconds. */
export type VideoHandle = { play: () => void; pause: () => void; seek: (time: number) => void };

export type VideoViewProps = {
  url: string;
  isStarted: boolean;
  /** The platform's own controls, from the start on. Without them whoever shows the film steers it by its handle. */
  hasControls?: boolean;
  onPlayingChange: (isPlaying: boolean) => void;
  /** Hears the length once it is known, and then where the film stands, some times a second. */
  onProgress?: (position: number, duration: number) => void;
  onFail: () => void;
  ref: Ref<VideoHandle>;
};
