import type { CodegenTypes, TurboModule } from 'react-native';
import type { DeviceInfo, UserInfo } from './hostRecords';
import { TurboModuleRegistry } from './TurboModuleRegistry';

export type SharePayload = {
  /** 0 a link card, 2 plain text. */
  type: CodegenTypes.Int32;
  /** The card's title, or the whole text. */
  title: string;
  /** The card's text under the title. */
  description?: string;
  /** The address of the card's picture; "" for none. */
  thumbImage?: string;
  /** What the card opens. */
  url?: string;
};

export type SensorsAnalyticsState = {
  /** Whether analytics may run. */
  allowed: boolean;
  /** Any string. When it changes, every visible screen is reported again. With "" nothing is sent. */
  generation: string;
};

/**
 * What the host app does for the screens. React Native generates the host's side of this interface from this file.
 *
 * A host on a phone must have every method: the app crashes if one is missing. A method that the host can't support yet
 * rejects its promise or, without a promise, does nothing. A method that returns a value without a promise blocks the screens
 * until it returns; all others run in the background. None runs on the main thread.
 *
 * The host also sends device events, without data:
 * - "activity_on_resume": the user has come back to a root view, from another one or from a page of the host
 * - "audit_moment_complete": a moment has been reviewed in the host
 * - "SensorsAnalyticsStateChanged": `getSensorsAnalyticsState` returns something new
 * - "SensorsAnalyticsRootVisibilityChanged": a root view was shown or hidden
 */
export interface Spec extends TurboModule {
  /**
   * Called, like `getUserInfo`, when a root view opens. No screen shows before both have returned; after 3 s the user sees an
   * error. Called again when the user comes back, and when the platform refuses the login: the host may have renewed it.
   */
  getDeviceInfo(): Promise<DeviceInfo>;
  getUserInfo(): Promise<UserInfo>;

  /** Whether the account has a right, a `Permission` of hostRecords.ts. Called while a screen renders: answer from memory. */
  hasPermission(code: string): boolean;

  /**
   * Opens a link:
   * - "rn://…": a new root view, whose property `initialRoute` is the link without "rn://", not decoded
   * - "app://app/…": the host's own page of that path
   * - a web address: the host's web container, which signs the user in on the brands' own sites; "hideTitleBar=1" in the
   *   query hides its title bar, "isImmersive=1" lays the page out under the status bar
   */
  launch(link: string): void;

  /** Closes the root view in front. Called when the user goes back from its first screen, or has finished there. */
  onBackPressed(): void;

  /**
   * Pays an order of the school platform by WeChat Pay (1) or Alipay (2). Resolves with true once it has been paid, with
   * false if the user has cancelled, and rejects if the result is unknown. After a failure, the same order may be passed
   * again: it must never be paid twice.
   */
  pay(payMethod: CodegenTypes.Int32, orderNo: string): Promise<boolean>;

  /** Opens the share sheet. */
  share(payload: SharePayload): void;

  /**
   * Tells the host that data has changed, so that its own pages reload it: "invite_student" before a class's invitation is
   * shared, "tavrelBabyOpen" when the video service has been paid.
   */
  publishEvent(event: string, data: CodegenTypes.UnsafeObject | null): void;

  /** Hides or shows the host's bottom tab bar. `flag` is true if a discover page calls it. */
  setTabBarHidden(hidden: boolean, flag: boolean): void;

  /** Shows the red flowers that a finished task has earned. `signDays`: for a sign-in, how many this week; otherwise 0. */
  showFlowerReward(taskId: string, score: CodegenTypes.Int32, signDays: CodegenTypes.Int32): void;

  /** Whether the system shows the app's notifications. */
  areNotificationsEnabled(): Promise<boolean>;

  /** Opens the system's settings for this app's notifications. `flag` is always true. */
  openSystemSettings(flag: boolean): void;

  /** Opens the app store's page for a review. `flag` is always true. */
  openAppStoreReview(flag: boolean): void;

  /** Lets the user change the account's mobile number. */
  launchToChangePhone(): Promise<void>;

  /** Writes a line to the host's log. */
  log(tag: string, text: string): Promise<void>;

  /** The dialog before a rewarded video. Returns "cancel" to go on to the video, or a link to open in its place. */
  showLotteryRemindDialog(): Promise<string>;

  /** Starts to read a temperature gun for the morning check-up page of the mobile site. The screens get no reading. */
  startScanTemperatureGun(): void;

  /**
   * Called at every press, like `getSensorsAnalyticsRootVisibility`: answer both from memory. A host without analytics returns
   * `allowed: false`.
   */
  getSensorsAnalyticsState(): SensorsAnalyticsState;

  /**
   * Whether the user sees the root view with this tag: on Android the `rootViewTag` of its `ReactRootView`, on an iPhone the
   * `rootTag` of its surface. Also called when the phone is unlocked, since visible pages reload then.
   *
   * Android's back key goes back in the visible root view. If this returns false for all of them, the key closes the activity
   * in front; but if it has never returned true, the key goes back in the newest root view.
   */
  getSensorsAnalyticsRootVisibility(rootTag: CodegenTypes.Int32): boolean;

  /** Takes one record for the analytics SDK: a `SensorsEventRecord` of hostRecords.ts, as JSON text. */
  sendSensorsAnalytics(record: string): void;
}

/** Null in a host without it, where `getEnforcing` would crash the app. */
export const NativeMethods = TurboModuleRegistry.get<Spec>('NativeMethods');
