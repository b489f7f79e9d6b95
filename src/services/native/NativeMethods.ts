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
  /** Any text; a new one asks for every visible screen to be reported again. With "" nothing is sent. */
  generation: string;
};

/**
 * What the host app does for the screens. React Native writes the host's side of this interface from this file.
 *
 * A phone's host has every method, since the app ends where one is missing. What it can't do yet fails, or does nothing
 * where there is no promise to fail. The screens stand still until a method without a promise has answered; the others
 * run beside them, and none on the main thread.
 *
 * The host also sends device events, without data:
 * - "activity_on_resume": the user has come back to a root view, from another one or from a page of the host
 * - "audit_moment_complete": a moment has been reviewed in the host
 * - "SensorsAnalyticsStateChanged": `getSensorsAnalyticsState` has a new answer
 * - "SensorsAnalyticsRootVisibilityChanged": a root view was shown or hidden
 */
export interface Spec extends TurboModule {
  /**
   * Asked when a root view opens: no screen shows before both records have come, and after 3 s it says that they don't.
   * Asked again when the user comes back, and when the platform refuses the login: it may have been renewed since.
   */
  getDeviceInfo(): Promise<DeviceInfo>;
  getUserInfo(): Promise<UserInfo>;

  /** Whether the account holds a right: a `Permission` of hostRecords.ts. Asked while a screen draws: answer from memory. */
  hasPermission(code: string): boolean;

  /**
   * Opens a link:
   * - "rn://…": a new root view, whose property `initialRoute` is the link without "rn://", not decoded
   * - "app://app/…": the host's own page of that path
   * - a web address: the host's web container, which signs the user in on the brands' own sites; "hideTitleBar=1" in the
   *   query hides its title bar, "isImmersive=1" lays the page out under the status bar
   */
  launch(link: string): void;

  /** Closes the root view in front: the user goes back from its first screen, or is done there. */
  onBackPressed(): void;

  /**
   * Pays an order of the school platform by WeChat Pay (1) or Alipay (2). Returns true once it has been paid, false when
   * the user has thought better, and fails where it can't tell. An order may come again after a failure: it must never be
   * paid twice.
   */
  pay(payMethod: CodegenTypes.Int32, orderNo: string): Promise<boolean>;

  /** Opens the share sheet. */
  share(payload: SharePayload): void;

  /**
   * Says that data has changed, so that the host's own pages load it again: "invite_student" before a class's invitation
   * is shared, "tavrelBabyOpen" when the video service has been paid.
   */
  publishEvent(event: string, data: CodegenTypes.UnsafeObject | null): void;

  /** Hides or shows the host's bottom tab bar. `flag` is true when the discover pages ask. */
  setTabBarHidden(hidden: boolean, flag: boolean): void;

  /** Shows the red flowers that a finished task has earned. `signDays`: the week's sign-ins so far, else 0. */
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

  /** Asked at every press, as is the visibility of a root view: answer both from memory. Without analytics: not allowed. */
  getSensorsAnalyticsState(): SensorsAnalyticsState;

  /**
   * Whether the user sees the root view with this tag: on Android the `rootViewTag` of its `ReactRootView`, on an iPhone the
   * `rootTag` of its surface. Android's back key goes back there; where it is none that is known, what lies in front closes.
   * With a host that has never said yes, the key goes back in the newest one. Asked when the phone is unlocked, too: pages are
   * read again then.
   */
  getSensorsAnalyticsRootVisibility(rootTag: CodegenTypes.Int32): boolean;

  /** Takes one record for the analytics SDK: a `SensorsEventRecord` of hostRecords.ts, as JSON text. */
  sendSensorsAnalytics(record: string): void;
}

/** Null in a host without it: `getEnforcing` would end the app there. */
export const NativeMethods = TurboModuleRegistry.get<Spec>('NativeMethods');
