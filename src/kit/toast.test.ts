/*
 * Runs the toasts on fake timers and reads the messages from the overlay list. Nodes are never
 * rendered: `texts` takes the `text` prop of each one. The toast module keeps its state between
 * tests, so `hide` clears it after each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getOverlays, showOverlay } from './overlay/overlays';
import { toast } from './toast';

vi.mock('./ToastView', () => ({ ToastView: () => null }));

const texts = () => getOverlays().map(({ node }) => (node as { props: { text: string } }).props.text);

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  // Comes before the real timers return, so that `hide` clears the fake timer that it belongs to.
  toast.hide();
  vi.useRealTimers();
});

test('a new toast is ignored while one shows', () => {
  toast.middle('first');
  toast.top('second');
  // With the default of 1500 ms the toast still shows at 1499 and is gone one millisecond later.
  vi.advanceTimersByTime(1499);
  expect(texts()).toEqual(['first']);
  vi.advanceTimersByTime(1);
  expect(texts()).toEqual([]);
});

test('a message takes the place of a status, and stays when the status ends', () => {
  toast.middle('no connection');
  toast.status('uploading');
  toast.endStatus();
  expect(texts()).toEqual(['no connection']);
  toast.hide();
  toast.status('uploading');
  toast.middle('still uploading');
  toast.endStatus();
  expect(texts()).toEqual(['still uploading']);
  toast.hide();
  toast.status('uploading');
  toast.endStatus();
  expect(texts()).toEqual([]);

  const dialog = showOverlay('really leave?', { modal: true });
  toast.status('uploading');
  // Counts the overlays, because the dialog's node is a plain string and `texts` would fail on it.
  expect(getOverlays()).toHaveLength(1);
  dialog.remove();
});

test('after a toast is hidden the next one shows at once, and the timer of the old one doesn’t hide it', () => {
  toast.middle('old', 1000);
  toast.hide();
  toast.loading('new');
  // The loading toast has no time limit, so only a leftover timer of the old toast could remove
  // it.
  vi.advanceTimersByTime(60_000);
  expect(texts()).toEqual(['new']);
});

test('the loading toast replaces a message at once, and a message that comes during loading is shown afterwards', () => {
  toast.middle('failure of the last attempt');
  toast.loading('paying');
  toast.middle('no connection');
  expect(texts()).toEqual(['paying']);
  toast.hide();
  vi.advanceTimersByTime(0);
  expect(texts()).toEqual(['no connection']);

  toast.loading('paying');
  toast.middle('no connection');
  toast.hide();
  // Takes the slot before the waiting message's timer runs, so that message finds it taken and is
  // dropped.
  toast.middle('payment failed');
  vi.advanceTimersByTime(0);
  expect(texts()).toEqual(['payment failed']);

  // A dialog may show the message instead.
  toast.loading('paying');
  toast.middle('no connection');
  toast.endLoading();
  toast.hide();
  vi.advanceTimersByTime(0);
  expect(texts()).toEqual([]);

  // Other code may hide the loading toast first, and show a message before `endLoading` is called.
  toast.loading('paying');
  toast.hide();
  toast.middle('paid');
  toast.endLoading();
  expect(texts()).toEqual(['paid']);
});
