import { currentRoot } from '#/kit/overlay/rootViews';
import { showOnce } from '#/utils/showOnce';
import { sendSensorsEvent } from './analytics/bridge';
import type { Permission } from './native/hostRecords';
import { NativeMethods, type SharePayload } from './native/NativeMethods';
import { NativeMultipleImagePicker, type PickerOptions } from './native/NativeMultipleImagePicker';

export type { DeviceInfo, Permission, UserInfo } from './native/hostRecords';
export type { SharePayload } from './native/NativeMethods';
export type { PickedMedia, PickerOptions } from './native/NativeMultipleImagePicker';

// Everything that the screens ask of the host app. native/NativeMethods describes each call. No argument there is optional,
// since Android refuses a call that leaves one out.

export const getDeviceInfo = async () => host().getDeviceInfo();
export const getUserInfo = async () => host().getUserInfo();
export const hasPermission = (code: Permission) => host().hasPermission(code);

/** Opens a link: `stackLink(…)`, "app://app/…" for a page of the host, or a web address. */
export const launch = showOnce((link: string) => {
  launches += 1;
  return host().launch(link);
});
let launches = 0;

/** How many links `launch` has opened so far. */
export const countLaunches = () => launches;

type Navigation = { canGoBack(): boolean; goBack(): void };

/** Goes back one screen. On the first screen, or without `navigation`, closes the root view. */
export function onBackPressed(navigation?: Navigation) {
  if (navigation?.canGoBack()) navigation.goBack();
  else if (![...closingGuards].some((guard) => guard(closeRootView))) closeRootView();
}

/** How long a host may take to close a root view, in ms. A second call in that time would also close the root view below. */
const CLOSING_TIME = 350;
let closing = { root: currentRoot(), since: Number.NEGATIVE_INFINITY };

function closeRootView() {
  const next = { root: currentRoot(), since: performance.now() };
  if (next.root === closing.root && next.since - closing.since < CLOSING_TIME) return;
  closing = next;
  host().onBackPressed();
}

/** Returns true to keep the root view open. The guard can then close it later, by calling `close`. */
type ClosingGuard = (close: () => void) => boolean;
const closingGuards = new Set<ClosingGuard>();

/** Calls `guard` before a root view closes. The returned function removes the guard. */
export function guardClosing(guard: ClosingGuard) {
  closingGuards.add(guard);
  return () => {
    closingGuards.delete(guard);
  };
}

/** Resolves with a truthy value if the order has been paid. `payMethod`: 1 WeChat Pay, 2 Alipay; the host has no others. */
export const appPay = async (payMethod: number, orderNo: string): Promise<unknown> => host().pay(payMethod, orderNo);

export const share = showOnce((payload: SharePayload) => host().share(payload));
export const refreshNative = (event: string, data: object | null = null) => host().publishEvent(event, data);
export const hideTab = (hidden: boolean, flag = false) => host().setTabBarHidden(hidden, flag);
export const showFlowerReward = (taskId: string, score: number, signDays: number) =>
  host().showFlowerReward(taskId, score, signDays);

/** An old host may lack the picker. */
export const hasMediaPicker = () => Boolean(NativeMultipleImagePicker?.openPicker);

/** Lets the user pick pictures or videos; fails when the user picks none. */
export async function openPickerMedia(options: Partial<PickerOptions> = {}) {
  const picker = NativeMultipleImagePicker ?? missing('MultipleImagePicker');
  return picker.openPicker({
    mediaType: 'image',
    maxSelectedAssets: 9,
    singleSelectedMode: false,
    maxVideo: 1,
    maxVideoDuration: 360,
    numberOfColumn: 4,
    isPreview: true,
    isExportThumbnail: true,
    usedCameraButton: true,
    ...options,
  });
}

export const isNotificationsEnabled = async () => host().areNotificationsEnabled();
export const openSystemSetting = showOnce((flag: boolean) => host().openSystemSettings(flag));
export const openAppStoreReview = showOnce((flag: boolean) => host().openAppStoreReview(flag));
export const launchToChangePhone = showOnce(async () => host().launchToChangePhone());
export const logNative = async (tag: string, text: string) => host().log(tag, text);

/** Returns "cancel" to go on to the rewarded video, or a link to `launch` instead. */
export const showLotteryRemindDialog = async () => host().showLotteryRemindDialog();

export function startScanTemperatureGun() {
  try {
    host().startScanTemperatureGun();
  } catch {
    // Most devices have no temperature gun; temperatures can be typed too.
  }
}

/** Reports an analytics event that has no properties. */
export const reportUMeng = (eventName: string) => sendSensorsEvent('track', eventName);

const host = () => NativeMethods ?? missing('NativeMethods');

function missing(name: string): never {
  throw new Error(`The host app has no native module ${name}`);
}
