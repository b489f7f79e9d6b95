import { getVideoMetaData, Video } from 'react-native-compressor';
import { withTimeout } from '#/utils/withTimeout';
import type { VideoFacts } from './mediaTypes';
import { watchProgress } from './watchProgress';

/** Smaller videos are sent as they are. In megabytes. */
const SMALL = 10;
/** How long reading a video's length and size may take, in ms. An iPhone never answers for a file without pictures. */
const LOOK = 15_000;

export async function videoFacts(uri: string): Promise<VideoFacts> {
  const { duration, size } = await withTimeout(LOOK, getVideoMetaData(uri));
  return { duration: duration * 1000, size };
}

/**
 * Compresses a video and returns the new file. `onProgress` gets the finished part, from 0 to 1. Fails if the compression gets
 * stuck.
 */
export const compressVideo = (uri: string, onProgress: (fraction: number) => void) =>
  new Promise<string>((done, fail) => {
    const progress = watchProgress(() => {
      progress.end();
      fail(new Error('It stands still')); // not cancelled: an iPhone may then answer twice, which ends the app
    });
    const options = { compressionMethod: 'auto', minimumFileSizeForCompress: SMALL, progressDivider: 1 } as const;
    Video.compress(uri, options, (fraction) => {
      progress.moved();
      onProgress(fraction);
    })
      .finally(progress.end)
      .then(done, fail);
  });
