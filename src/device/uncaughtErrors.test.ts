import { afterEach, expect, test, vi } from 'vitest';
import { onUncaughtError } from './uncaughtErrors';

afterEach(() => vi.unstubAllGlobals());

test('uncaught errors and rejected promises are reported, and don’t end the app', () => {
  const phone = vi.fn();
  let handle: (error: unknown, isFatal?: boolean) => void = phone;
  let reject = (_id: number, _error: unknown) => {};
  vi.stubGlobal('ErrorUtils', {
    getGlobalHandler: () => handle,
    setGlobalHandler: (next: typeof handle) => {
      handle = next;
    },
  });
  vi.stubGlobal('HermesInternal', {
    enablePromiseRejectionTracker: ({ onUnhandled }: { onUnhandled: typeof reject }) => {
      reject = onUnhandled;
    },
  });
  const listener = vi.fn(async () => {});
  const stop = onUncaughtError(listener);

  handle('crash', true);
  expect(listener).toHaveBeenLastCalledWith('crash');
  expect(phone).toHaveBeenLastCalledWith('crash', false);
  reject(1, 'rejected');
  expect(listener).toHaveBeenLastCalledWith('rejected');

  stop();
  handle('later', true);
  expect(phone).toHaveBeenLastCalledWith('later', false);
  expect(listener).toHaveBeenCalledTimes(2);
});
