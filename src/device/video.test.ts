import { getVideoMetaData, Video } from 'react-native-compressor';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { temporaryCopy } from './temporaryCopy';
import { compressVideo, videoFacts } from './video';

vi.mock('react-native-compressor', () => ({ Video: { compress: vi.fn() }, getVideoMetaData: vi.fn() }));
vi.mock('./stayAwake', () => ({ stayAwake: () => () => {} }));
vi.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    uri: string;
    exists = false;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    async copy() {}
  },
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('compressing a video fails after a long time without progress', async () => {
  let step = (_: number) => {};
  vi.mocked(Video.compress).mockImplementation((_uri, _options, onProgress = () => {}) => {
    step = onProgress;
    return new Promise(() => {});
  });
  const reported = vi.fn();
  const failed = vi.fn();
  compressVideo('file:///film.mp4', reported).catch(failed);
  await vi.advanceTimersByTimeAsync(50_000);
  step(0.1);
  await vi.advanceTimersByTimeAsync(50_000);
  expect(reported).toHaveBeenCalledWith(0.1);
  expect(failed).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(failed).toHaveBeenCalledOnce();
});

test('a video file without pictures is rejected, although an iPhone never answers for it', async () => {
  vi.mocked(getVideoMetaData).mockReturnValue(new Promise(() => {}));
  const failed = vi.fn();
  videoFacts('file:///song.mp4').catch(failed);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(failed).toHaveBeenCalledOnce();
});

test('the copy of a video gets a file name that is valid in an address', async () => {
  expect(await temporaryCopy('/album/1.mp4', '#宝贝 100%.mp4')).toBe('file:///cache/_宝贝 100_.mp4');
});
