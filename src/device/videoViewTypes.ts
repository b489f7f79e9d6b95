import type { Ref } from 'react';

/** Times are in seconds. */
export type VideoHandle = { play: () => void; pause: () => void; seek: (time: number) => void };

export type VideoViewProps = {
  url: string;
  isStarted: boolean;
  /** Shows the system's own controls once the video has started. Without them the parent controls the video by `ref`. */
  hasControls?: boolean;
  onPlayingChange: (isPlaying: boolean) => void;
  /** Called once the duration is known, and then several times a second while the video plays. */
  onProgress?: (position: number, duration: number) => void;
  onFail: () => void;
  ref: Ref<VideoHandle>;
};
