import type { CodegenTypes, TurboModule } from 'react-native';
import { TurboModuleRegistry } from './TurboModuleRegistry';

/** The advertising SDK that the host carries. React Native writes the host's side of this interface from this file. */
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
}

/** Null in a host without ads: `getEnforcing` would end the app there. */
export const NativeAdSdk = TurboModuleRegistry.get<Spec>('AdSdk');
