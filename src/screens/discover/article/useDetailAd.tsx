import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FeedAd } from '#/components/media/FeedAd';
import type { WebViewHandle } from '#/device/webViewTypes';
import { ArrivalCover } from '#/kit';
import { useScreen } from '#/kit/overlay/useScreen';
import { useDetailQuota } from '#/screens/discover/ads/useDetailQuota';
import { usePlacement } from '#/screens/discover/ads/usePlacement';
import { AdPosition } from '#/store/useAdvertisementStore';
import { deviceWidth } from '#/theme';
import { type DetailAdMetrics, isDetailNearBottom, normalizeDetailAdHeight } from './nearBottom';

/**
 * The ad at the end of an article. Loads when the reader first gets there. Covers the bottom of the page, which leaves room for
 * it.
 */
export function useDetailAd(page: RefObject<WebViewHandle | null>) {
  const { isFocused } = useScreen();
  const placement = usePlacement(AdPosition.discoverDetail);
  const isAllowed = useDetailQuota(isFocused);
  const metrics = useRef<DetailAdMetrics>(undefined);
  const [hasReachedEnd, setHasReachedEnd] = useState(false);
  const [isEndVisible, setIsEndVisible] = useState(false);
  const [isRemoved, setIsRemoved] = useState(false);
  const [height, setHeight] = useState(0);
  if (isRemoved && !isAllowed) setIsRemoved(false); // another user, or a new day

  const isShown = isFocused && isAllowed && placement && hasReachedEnd && !isRemoved;
  const bottomInset = isShown ? height : 0;
  useEffect(() => page.current?.post(JSON.stringify({ bottomInset })), [page, bottomInset]);

  const measure = (next: DetailAdMetrics, adHeight = height) => {
    metrics.current = { bottomInset: metrics.current?.bottomInset, ...next };
    const isAtEnd = isDetailNearBottom(metrics.current, adHeight);
    setIsEndVisible(isAtEnd);
    if (isAtEnd) setHasReachedEnd(true);
    return isAtEnd;
  };
  const resize = (next: number) => {
    setHeight(normalizeDetailAdHeight(next));
    if (metrics.current) measure(metrics.current, next);
  };
  const removeAd = () => {
    setIsRemoved(true);
    setHeight(0);
  };
  const ad = isShown && (
    <View style={[styles.place, { height: isEndVisible ? height : 0 }]}>
      <FeedAd
        placementId={placement.spaceId}
        scene={placement.sceneId}
        positionId={AdPosition.discoverDetail}
        adWidth={deviceWidth}
        adHeight={200}
        onSizeChange={resize}
        onAdFailedLoad={removeAd}
        onAdClosed={removeAd}
      />
      <ArrivalCover key={String(isEndVisible && height > 0)} />
    </View>
  );
  return {
    /** Takes the page's scroll position, and returns whether that is the end. */
    measure,
    ad,
  };
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden', backgroundColor: '#fff' },
});
