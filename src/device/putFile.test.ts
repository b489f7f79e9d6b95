import type { UploadOptions } from 'expo-file-system';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { putFile } from './putFile';

/** The options of the upload, which goes on until it is aborted. */
const sent = vi.hoisted(() => ({ options: {} as UploadOptions }));
vi.mock('./stayAwake', () => ({ stayAwake: () => () => {} }));
vi.mock('expo-file-system', () => ({
  UploadType: { BINARY_CONTENT: 0 },
  File: class {
    upload(_: string, options: UploadOptions) {
      sent.options = options;
      return new Promise((_, fail) => options.signal?.addEventListener('abort', () => fail(new Error('aborted'))));
    }
  },
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('an upload continues while the phone is locked, and fails after a long time without progress', async () => {
  const reported = vi.fn();
  const failed = vi.fn();
  putFile('/film.mp4', 'https://store/film', 'video/mp4', reported).catch(failed);
  expect(sent.options.sessionType).toBe('background');
  for (let part = 1; part <= 3; part++) {
    await vi.advanceTimersByTimeAsync(50_000);
    sent.options.onProgress?.({ bytesSent: part, totalBytes: 4 });
  }
  expect(reported).toHaveBeenLastCalledWith(3, 4);
  expect(failed).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(70_000);
  expect(failed).toHaveBeenCalled();
});
