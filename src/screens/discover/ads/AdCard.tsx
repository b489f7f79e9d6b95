import { View } from 'react-native';
import { FeedAd } from '#/components/media/FeedAd';
import { CARD_WIDTH, feedCard } from '#/screens/discover/feed/card';
import type { DiscoverAdItem } from './insertDiscoverAds';

export const AD_HEIGHT = 100;

type Props = {
  item: DiscoverAdItem;
  onAdUnavailable: (contentId: string) => void;
  /** Called when the ad's height has changed, which moves the cards below it. */
  onMove: () => void;
};

/** An ad in the feed, rendered by the host. */
export const AdCard = ({ item, onAdUnavailable, onMove }: Props) => (
  <View style={feedCard}>
    <FeedAd
      placementId={item.placementId}
      scene={item.sceneId}
      positionId={item.positionId}
      adWidth={CARD_WIDTH}
      adHeight={AD_HEIGHT}
      onSizeChange={onMove}
      onAdFailedLoad={() => onAdUnavailable(item.contentId)}
      onAdClosed={() => onAdUnavailable(item.contentId)}
    />
  </View>
);
