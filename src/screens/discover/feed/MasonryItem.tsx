import type { ContentItem } from '#/screens/discover/requests';
import { ContentCard } from './ContentCard';
import { useOpenContent } from './useOpenContent';

type Props = {
  item: ContentItem;
  /** What was searched for: it is marked in the title. */
  keyword?: string;
  /** The title of the column. */
  navName?: string;
  coinEnabled?: boolean;
};

/** One card of the feed. */
export function MasonryItem({ item, keyword, navName, coinEnabled }: Props) {
  const open = useOpenContent(coinEnabled, navName);
  return <ContentCard item={item} keyword={keyword} onPress={() => open(item)} />;
}
