import { useCallback, useLayoutEffect } from 'react';
import { usePaging } from '#/components/requests/usePaging';
import { useWaitForRequests } from '#/components/requests/WaitForRequests';
import { Empty } from '#/kit';
import { AD_HEIGHT } from '#/screens/discover/ads/AdCard';
import { isAd } from '#/screens/discover/ads/insertDiscoverAds';
import { type FeedItem, useFeedAds } from '#/screens/discover/ads/useFeedAds';
import { emptyPicture } from '#/screens/discover/emptyPicture';
import { getContentList } from '#/screens/discover/requests';
import type { Id } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { discoverStorage } from '#/store/discoverStorage';
import { cardHeight } from './card';
import { FeedHeader } from './FeedHeader';
import { MasonryItem } from './MasonryItem';
import { MasonryList } from './MasonryList';
import { useBanners } from './useBanners';
import { useContents } from './useContents';
import { useMoves } from './useMoves';

type Props = {
  /** 0: the recommended contents. */
  navId: Id;
  /** The column's title. */
  navName: string;
  /** For all grades, not only for the one that the teacher has chosen. */
  showAll?: boolean;
  coinEnabled: boolean;
};

const PAGE_SIZE = 20;

/** The feed of one column. */
export function ColumnItem({ navId, navName, showAll = false, coinEnabled }: Props) {
  const grade = discoverStorage((stored) => stored.grade);
  const isRecommend = Number(navId) === 0;
  const { banners, links, requests, reload } = useBanners(navId);
  const cards = usePaging(
    getContentList,
    ({ page, pageSize }) => [{ navId, page, perPage: pageSize, isRecommend, ...(!showAll && { grade }) }],
    { pageSize: PAGE_SIZE, hold: 'feed' },
  );
  const request = useWaitForRequests(requests, cards);
  const contents = useContents(request);
  const { items, onAdUnavailable } = useFeedAds(navId, contents);
  const hasHeader = banners.length + links.length > 0;
  const moves = useMoves();
  const adCount = items.length - contents.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these moves the cards
  useLayoutEffect(moves.onMove, [hasHeader, adCount]);
  const renderItem = useCallback(
    (item: FeedItem) => (
      <MasonryItem
        item={item}
        navName={navName}
        coinEnabled={coinEnabled}
        onAdUnavailable={onAdUnavailable}
        moves={moves}
      />
    ),
    [navName, coinEnabled, onAdUnavailable, moves],
  );
  return (
    <MasonryList
      // Another grade begins at the top of the list.
      key={grade}
      request={request}
      items={items}
      keyOf={({ contentId }) => String(contentId)}
      heightOf={heightOf}
      // Ads stay mounted: a new mount would load another ad.
      staysMounted={isAd}
      renderItem={renderItem}
      onPull={reload}
      header={hasHeader && <FeedHeader banners={banners} links={links} coinEnabled={coinEnabled} />}
      empty={<Empty emptyText="更多丰富的资源正在陆续上线,敬请期待哦~" customImg={emptyPicture} />}
      endText={contents.length >= PAGE_SIZE ? '没有更多数据了！' : ''}
      bottomInset={BOTTOM_INSET}
    />
  );
}

const heightOf = (item: FeedItem) => (isAd(item) ? AD_HEIGHT : cardHeight(item));

/** The host's tab bar covers the end of the home screen. */
const BOTTOM_INSET = settings.os === 'ios' ? 206 : 176;
