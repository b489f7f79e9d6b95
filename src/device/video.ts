import { getVideoMetaData, Video } from 'react-native-compressor';
import type { VideoFacts } from './mediaTypes';

/** Smaller videos are sent as they are. In megabytes. */
const SMALL = 10;

export async function videoFacts(uri: string): Promise<VideoFacts> {
  const { duration, size } = await getVideoMetaData(uri);
  return { duration: duration * 1000, size };
}

/** Makes a video smaller and answers with the new file; `onProgress` hears the finished fraction. */
export function compressVideo(uri: string, onProgress: (fraction: number) => void): Promise<string> {
  const options = { compressionMethod: 'auto', minimumFileSizeForCompress: SMALL, progressDivider: 2 } as const;
  return Video.compress(uri, options, onProgress);
}
