import type * as React from 'react';
import type { CodegenTypes, HostComponent, ViewProps } from 'react-native';
import { codegenNativeCommands, codegenNativeComponent } from 'react-native';

/** `message` tells what went wrong, or whatever else the host's ad SDK says. */
type AdEvent = Readonly<{ message?: string }>;

/**
 * One advertisement in a feed, which the host loads and renders. React Native generates the host's side of this interface
 * from this file.
 */
export interface NativeProps extends ViewProps {
  placementId?: string;
  positionId?: CodegenTypes.Int32;
  scene?: string;
  /** The size to request from the SDK; `onSizeChange` reports the ad's real height. */
  adWidth: CodegenTypes.Double;
  adHeight: CodegenTypes.Double;
  onAdLoaded?: CodegenTypes.DirectEventHandler<AdEvent>;
  onAdFailedLoad?: CodegenTypes.DirectEventHandler<AdEvent>;
  onAdDidShow?: CodegenTypes.DirectEventHandler<AdEvent>;
  onAdClicked?: CodegenTypes.DirectEventHandler<AdEvent>;
  onAdClosed?: CodegenTypes.DirectEventHandler<AdEvent>;
  onSizeChange?: CodegenTypes.DirectEventHandler<Readonly<{ height: CodegenTypes.Double }>>;
}

type FeedAdView = HostComponent<NativeProps>;

interface NativeCommands {
  /** Asks for another advertisement. */
  reLoadAd: (view: React.ComponentRef<FeedAdView>) => void;
}

export const Commands = codegenNativeCommands<NativeCommands>({ supportedCommands: ['reLoadAd'] });

// biome-ignore lint/style/noDefaultExport: the code generator looks for this very line
export default codegenNativeComponent<NativeProps>('FeedAdView') as FeedAdView;
