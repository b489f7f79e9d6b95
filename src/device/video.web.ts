import { blobAddress } from './blobAddress.web';
import type { VideoFacts } from './mediaTypes';

/** The phones' compressor scales the longest side down to this, in pixels. */
const LONGEST_SIDE = 640;

export async function videoFacts(uri: string): Promise<VideoFacts> {
  const { input, blob } = await open(uri);
  return { duration: Math.round((await input.computeDuration()) * 1000), size: blob.size };
}

export async function compressVideo(uri: string, onProgress: (fraction: number) => void): Promise<string> {
  const { BufferTarget, Conversion, Mp4OutputFormat, Output, QUALITY_MEDIUM, input } = await open(uri);
  const track = await input.getPrimaryVideoTrack();
  if (!track) throw new Error('No pictures in this video');
  const scale = Math.min(1, LONGEST_SIDE / Math.max(track.displayWidth, track.displayHeight));
  const even = (side: number) => 2 * Math.round((side * scale) / 2);

  const target = new BufferTarget();
  const conversion = await Conversion.init({
    input,
    output: new Output({ format: new Mp4OutputFormat(), target }),
    video: {
      width: even(track.displayWidth),
      height: even(track.displayHeight),
      fit: 'fill',
      bitrate: QUALITY_MEDIUM,
    },
  });
  conversion.onProgress = onProgress;
  await conversion.execute();
  if (!target.buffer) throw new Error('The video could not be written');
  return blobAddress(new Blob([target.buffer], { type: 'video/mp4' }), 'video.mp4');
}

async function open(uri: string) {
  // Loaded when the first video is picked: it is as large as a few features.
  const library = await import('mediabunny');
  const blob = await (await fetch(uri)).blob();
  const input = new library.Input({ formats: library.ALL_FORMATS, source: new library.BlobSource(blob) });
  return { ...library, input, blob };
}
