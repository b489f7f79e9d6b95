import type { CodegenTypes, TurboModule } from 'react-native';
import { TurboModuleRegistry } from './TurboModuleRegistry';

/**
 * The host's advertising SDK. It belongs together with the view `FeedAdView`: a host without ads leaves out both. React Native
 * generates the host's side of this interface from this file.
 *
 * The host reports the progress of a rewarded video by the device event "rewarded_video", whose data is one of these words:
 * - "loaded", "loadFailed"
 * - "playStarted", "playFailed", "clicked", "playEnded"
 * - "rewarded": the user has watched it for long enough; this may come after "closed"
 * - "rewardedAgain": the user has watched one more video at the end of it
 * - "closed"
 */
export interface Spec extends TurboModule {
  setDebugLog(enabled: boolean): void;
  getVersion(): Promise<string>;
  /** 0 personalised, 2 not yet decided. */
  setConsentLevel(level: CodegenTypes.Int32): Promise<void>;
  getConsentLevel(): Promise<CodegenTypes.Int32>;
  /** 1 when the user is in the EU. */
  getArea(): Promise<CodegenTypes.Int32>;
  showConsentDialog(): void;
  /** Resolves when the SDK has started. */
  start(appId: string, appKey: string): Promise<void>;

  /** Loads a rewarded video; `settings` are the ad network's, as JSON text. */
  loadRewardedVideo(placementId: string, settings: string, positionId: CodegenTypes.Int32): void;
  isRewardedVideoReady(placementId: string): Promise<boolean>;
  showRewardedVideo(placementId: string, sceneId: string): void;
}

/** Null in a host without ads, where `getEnforcing` would crash the app. */
export const NativeAdSdk = TurboModuleRegistry.get<Spec>('AdSdk');
