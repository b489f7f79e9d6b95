/** A picture file that the app has written, such as a compressed or cropped picture. */
export type LocalPicture = { uri: string; path: string; name: string; size: number; width: number; height: number };

export type Size = { width: number; height: number };

/** A part of a picture, in its own pixels. */
export type PictureArea = Size & { originX: number; originY: number };

export type VideoFacts = {
  /** In milliseconds. */
  duration: number;
  /** In bytes. */
  size: number;
};

/** A voice recording that has begun. */
export type Recording = {
  pause(): void;
  resume(): void;
  /** Ends the recording, and returns the local address of its file. */
  stop(): Promise<string>;
};
