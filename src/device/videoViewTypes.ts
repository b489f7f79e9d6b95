import type { Ref } from 'react';

/** The film is paused by this; from its start on the user decides, by the platform's own controls. */
export type VideoHandle = { pause: () => void };

export type VideoViewProps = {
  url: string;
  isStarted: boolean;
  onPlayingChange: (isPlaying: boolean) => void;
  onFail: () => void;
  ref: Ref<VideoHandle>;
};
