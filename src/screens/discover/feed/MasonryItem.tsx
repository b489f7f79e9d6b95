/*
 * Chooses the card for one feed entry: an ad becomes an AdCard, anything else a ContentCard. Both
 * use `moves`: an ad reports a shift to it, and a content card asks it before opening.
 */
import { AdCard } from '#/screens/discover/ads/AdCard';
import { isAd } from '#/screens/discover/ads/insertDiscoverAds';
import type { FeedItem } from '#/screens/discover/ads/useFeedAds';
import { ContentCard } from './ContentCard';
import type { Moves } from './useMoves';
import { useOpenContent } from './useOpenContent';

type Props = {
  item: FeedItem;
  /** The search word, highlighted in the title. */
  keyword?: string;
  /** The title of the column. */
  navName?: string;
  coinEnabled?: boolean;
  onAdUnavailable?: (contentId: string) => void;
  moves?: Moves;
};

/** One card of the feed. */
export function MasonryItem({ item, keyword, navName, coinEnabled, onAdUnavailable, moves }: Props) {
  const open = useOpenContent(coinEnabled, navName);
  if (isAd(item))
    return <AdCard item={item} onAdUnavailable={(id) => onAdUnavailable?.(id)} onMove={() => moves?.onMove()} />;
  // Only an explicit false blocks the tap. Without `moves` the call gives undefined, so the card
  // still opens.
  return <ContentCard item={item} keyword={keyword} onPress={() => moves?.canPress() !== false && open(item)} />;
}
