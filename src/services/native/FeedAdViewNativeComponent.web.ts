import {
  type ComponentRef,
  createElement,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type StyleProp, type TurboModule, View, type ViewStyle } from 'react-native';
import { TurboModuleRegistry } from './TurboModuleRegistry';

type Ad = { placementId?: string; positionId?: number; scene?: string; adWidth: number; adHeight: number };
type Listener<Payload> = (event: { nativeEvent: Payload }) => void;
type Events = {
  onAdLoaded?: Listener<{ message?: string }>;
  onAdFailedLoad?: Listener<{ message?: string }>;
  onAdDidShow?: Listener<{ message?: string }>;
  onAdClicked?: Listener<{ message?: string }>;
  onAdClosed?: Listener<{ message?: string }>;
  onSizeChange?: Listener<{ height: number }>;
};
type Send = (name: keyof Events, payload: object) => void;

interface Host extends TurboModule {
  /** Returns the rendered ad, and reports its events through `send`. */
  showFeedAd(ad: Ad, send: Send): HTMLElement;
}

type Props = Ad & Events & { style?: StyleProp<ViewStyle>; ref?: Ref<{ reLoadAd(): void }> };

/** A box into which the browser's host renders the ad. */
// biome-ignore lint/style/noDefaultExport: as in the file for phones
export default function FeedAdView({
  placementId,
  positionId,
  scene,
  adWidth,
  adHeight,
  style,
  ref,
  ...events
}: Props) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const [round, setRound] = useState(0);
  useImperativeHandle(ref, () => ({ reLoadAd: () => setRound((before) => before + 1) }), []);

  const send: Send = useEffectEvent((name, payload) =>
    (events[name] as Listener<object> | undefined)?.({ nativeEvent: payload }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: each round is a new ad
  useEffect(() => {
    const host = TurboModuleRegistry.get<Host>('FeedAdView');
    const ad = host?.showFeedAd({ placementId, positionId, scene, adWidth, adHeight }, (...event) => send(...event));
    if (ad) (box.current as unknown as HTMLElement).replaceChildren(ad);
  }, [placementId, positionId, scene, adWidth, adHeight, round]);

  return createElement(View, { ref: box, style });
}

export const Commands = { reLoadAd: (view: { reLoadAd(): void }) => view.reLoadAd() };
