import { afterEach, expect, test, vi } from 'vitest';
import { onUncaughtError } from './uncaughtErrors';

afterEach(() => vi.unstubAllGlobals());

test('the platform ends the app after the listener has done its work, and rejected promises are heard too', async () => {
  const endApp = vi.fn();
  let handle: (error: unknown, isFatal?: boolean) => void = endApp;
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
  let finish = () => {};
  const listener = vi.fn(() => new Promise<void>((done) => (finish = done)));
  const stop = onUncaughtError(listener);

  handle('crash', true);
  await new Promise((turn) => setTimeout(turn));
  expect(listener).toHaveBeenCalledWith('crash');
  expect(endApp).not.toHaveBeenCalled();
  finish();
  await vi.waitFor(() => expect(endApp).toHaveBeenCalledWith('crash', true));
  reject(1, 'rejected');
  expect(listener).toHaveBeenLastCalledWith('rejected');

  stop();
  handle('later', false);
  expect(endApp).toHaveBeenLastCalledWith('later', false);
  expect(listener).toHaveBeenCalledTimes(2);
});
