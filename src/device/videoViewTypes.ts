export type VideoViewProps = {
  url: string;
  /** Starts the film; from then on the user decides, by the platform's own controls. */
  isStarted: boolean;
  onFail: () => void;
};
