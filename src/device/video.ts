import { getVideoMetaData, Video } from 'react-native-compressor';
import { withTimeout } from '#/utils/withTimeout';
import type { VideoFacts } from './mediaTypes';
import { watchProgress } from './watchProgress';

/** Smaller videos are sent as they are. In megabytes. */
const MIN_COMPRESSED_SIZE = 10;
/**
 * How long reading a video's length and size may take, in ms.
 *
 * Workaround: on an iPhone, react-native-compressor never answers for a file without pictures. Remove it when `getVideoMetaData`
 * fails then.
 */
const METADATA_TIMEOUT = 15_000;

export async function videoFacts(uri: string): Promise<VideoFacts> {
  const { duration, size } = await withTimeout(METADATA_TIMEOUT, getVideoMetaData(uri));
  return { duration: duration * 1000, size };
}

/**
 * Compresses a video and returns the new file. `onProgress` gets the finished part, from 0 to 1. Fails if the compression gets
 * stuck.
 */
export const compressVideo = (uri: string, onProgress: (fraction: number) => void) =>
  new Promise<string>((done, fail) => {
    const watch = watchProgress(() => {
      watch.end();
      // Workaround: the compression isn't cancelled, because react-native-compressor may then answer twice on an iPhone, which ends
      // the app. Remove it when its `NextLevelSessionExporter` answers a cancelled export only once.
      fail(new Error('The compression makes no progress'));
    });
    const options = {
      compressionMethod: 'auto',
      minimumFileSizeForCompress: MIN_COMPRESSED_SIZE,
      progressDivider: 1,
    } as const;
    Video.compress(uri, options, (fraction) => {
      watch.reportProgress();
      onProgress(fraction);
    })
      .finally(watch.end)
      .then(done, fail);
  });
