import { beforeEach, expect, test, vi } from 'vitest';
import { closeRoot, openRoot } from '#/kit/overlay/rootViews';
import {
  getUserInfo,
  hasPermission,
  launch,
  launchToChangePhone,
  onBackPressed,
  openPickerMedia,
  share,
  startScanTemperatureGun,
} from './host';

const host = vi.hoisted(() => ({
  /** An old host: it lacks all other methods. */
  NativeMethods: { onBackPressed: vi.fn() } as object | null,
  picker: { openPicker: vi.fn(async (options: object) => [options]) },
}));
vi.mock('./native/NativeMethods', () => ({
  get NativeMethods() {
    return host.NativeMethods;
  },
}));
vi.mock('./native/NativeMultipleImagePicker', () => ({ NativeMultipleImagePicker: host.picker }));

const closeRootView = vi.fn();
let time = 0;
vi.spyOn(performance, 'now').mockImplementation(() => time);
beforeEach(() => {
  time += 1000;
  closeRootView.mockClear();
  host.NativeMethods = { onBackPressed: closeRootView };
});

test('going back closes the root view only when no screen is left', () => {
  const goBack = vi.fn();
  onBackPressed({ canGoBack: () => true, goBack });
  expect([goBack.mock.calls.length, closeRootView.mock.calls.length]).toEqual([1, 0]);
  onBackPressed({ canGoBack: () => false, goBack });
  expect([goBack.mock.calls.length, closeRootView.mock.calls.length]).toEqual([1, 1]);

  // The second tap of a double tap would close the root view below as well.
  time += 300;
  onBackPressed();
  expect(closeRootView).toHaveBeenCalledTimes(1);
  time += 100;
  onBackPressed();
  expect(closeRootView).toHaveBeenCalledTimes(2);
});

test('after a root view has closed, the one below it can be closed at once', () => {
  const [below, above] = [Symbol('below'), Symbol('above')];
  for (const root of [below, above]) openRoot(root);
  onBackPressed();
  closeRoot(above);
  onBackPressed();
  expect(closeRootView).toHaveBeenCalledTimes(2);
  closeRoot(below);
});

test('a quick second tap opens nothing more, and a host that never answers doesn’t block later taps', () => {
  const opened: unknown[] = [];
  const open = (what?: unknown) => void opened.push(what);
  host.NativeMethods = { launch: open, share: open, launchToChangePhone: () => new Promise(() => open('phone')) };
  const card = (title: string) => ({ type: 2, title });
  const tapAll = () => {
    void launchToChangePhone();
    share(card('邀请'));
    launch('rn://NoticeStack');
  };
  tapAll();
  time += 900;
  tapAll();
  expect(opened).toEqual(['phone', card('邀请'), 'rn://NoticeStack']);
  share(card('下载')); // not the same card, so this isn't a double tap
  expect(opened).toHaveLength(4);
  time += 1000;
  tapAll();
  expect(opened).toHaveLength(7);

  time += 1000;
  host.NativeMethods = {}; // a call that fails has opened nothing, so the next one is allowed at once
  expect(() => launch('rn://NoticeStack')).toThrow();
  host.NativeMethods = { launch: open };
  launch('rn://NoticeStack');
  expect(opened).toHaveLength(8);
});

test('the picker gets the caller’s options, and defaults for all others', async () => {
  const defaults = {
    mediaType: 'image',
    maxSelectedAssets: 9,
    singleSelectedMode: false,
    maxVideo: 1,
    maxVideoDuration: 360,
    numberOfColumn: 4,
    isPreview: true,
    isExportThumbnail: true,
    usedCameraButton: true,
  };
  expect(await openPickerMedia()).toEqual([defaults]);
  const own = { mediaType: 'video', singleSelectedMode: true, maxVideoDuration: 60 } as const;
  expect(await openPickerMedia(own)).toEqual([{ ...defaults, ...own }]);
});

test('a method that the host lacks throws when it is called, and async calls reject', async () => {
  expect(() => hasPermission('wallet')).toThrow();
  await expect(getUserInfo()).rejects.toThrow();
  startScanTemperatureGun(); // its failure is dropped

  host.NativeMethods = null;
  expect(() => onBackPressed()).toThrow('NativeMethods');
  await expect(getUserInfo()).rejects.toThrow('NativeMethods');
});
