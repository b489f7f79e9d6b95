import { type ComponentRef, type Ref, useImperativeHandle, useRef, useState } from 'react';
import FeedAdView, { Commands } from '#/services/native/FeedAdViewNativeComponent';

export type FeedAdHandle = {
  /** Asks for another ad, also after the last one has failed or was closed. */
  reLoadAd(): void;
};

type AdEvent = { message?: string };

type Props = {
  /** The ad SDK's ids, as `getAdId` gives them for a position. */
  placementId?: string;
  scene?: string;
  /** One of `AdPosition`. */
  positionId?: number;
  adWidth?: number;
  adHeight?: number;
  onAdLoaded?: (event: AdEvent) => void;
  onAdDidShow?: (event: AdEvent) => void;
  onAdClicked?: (event: AdEvent) => void;
  onAdFailedLoad?: (event: AdEvent) => void;
  onAdClosed?: (event: AdEvent) => void;
  /** Called with each new height, 0 when the ad has gone. */
  onSizeChange?: (height: number) => void;
  ref?: Ref<FeedAdHandle>;
};

/** An advertisement that the host loads and renders. It takes no room once it has failed or was closed. */
export function FeedAd({ adWidth = 375, adHeight = 300, ...ad }: Props) {
  // A new key for each ad, so that it doesn't keep the height or the "finished" state of the previous ad.
  const key = JSON.stringify([ad.placementId, ad.scene, ad.positionId, adWidth, adHeight]);
  return <FeedAdSession key={key} {...ad} adWidth={adWidth} adHeight={adHeight} />;
}

type SessionProps = Props & { adWidth: number; adHeight: number };

function FeedAdSession({
  placementId,
  scene,
  positionId,
  adWidth,
  adHeight,
  onAdLoaded,
  onAdDidShow,
  onAdClicked,
  onAdFailedLoad,
  onAdClosed,
  onSizeChange,
  ref,
}: SessionProps) {
  const view = useRef<ComponentRef<typeof FeedAdView>>(null);
  const [height, setHeight] = useState(adHeight);
  // Not a state: the next event may come before the next render.
  const isFinished = useRef(false);

  useImperativeHandle(ref, () => ({
    reLoadAd() {
      if (!view.current) return;
      isFinished.current = false;
      setHeight(adHeight);
      Commands.reLoadAd(view.current);
    },
  }));

  const resize = (next: number) => {
    setHeight(next);
    onSizeChange?.(next);
  };
  /** Ignores the events that the host still sends when the ad has gone. */
  const whileShown =
    <Payload,>(handle: (payload: Payload) => void) =>
    ({ nativeEvent }: { nativeEvent: Payload }) => {
      if (view.current && !isFinished.current) handle(nativeEvent);
    };
  const finish = (notify?: (event: AdEvent) => void) =>
    whileShown<AdEvent>((event) => {
      isFinished.current = true;
      resize(0);
      notify?.(event);
    });

  return (
    <FeedAdView
      ref={view}
      placementId={placementId}
      scene={scene}
      positionId={positionId}
      adWidth={adWidth}
      adHeight={adHeight}
      style={{ width: adWidth, height, overflow: 'hidden' }}
      onAdLoaded={whileShown<AdEvent>((event) => onAdLoaded?.(event))}
      onAdDidShow={whileShown<AdEvent>((event) => onAdDidShow?.(event))}
      onAdClicked={whileShown<AdEvent>((event) => onAdClicked?.(event))}
      onAdFailedLoad={finish(onAdFailedLoad)}
      onAdClosed={finish(onAdClosed)}
      onSizeChange={whileShown<{ height: number }>(({ height: next }) => {
        if (Number.isFinite(next) && next >= 0) resize(next);
      })}
    />
  );
}
