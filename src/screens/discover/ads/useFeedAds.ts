import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { ContentItem } from '#/screens/discover/requests';
import { ensureDiscoverAdRules, isDiscoverAdRulesReady } from '#/services/discoverAds/adRules';
import type { Id } from '#/services/serviceAddresses';
import { discoverStorage } from '#/store/discoverStorage';
import { AdPosition } from '#/store/useAdvertisementStore';
import { platformTime } from '#/utils/platformTime';
import { type DiscoverAdItem, insertDiscoverAds, isAd } from './insertDiscoverAds';
import { usePlacement } from './usePlacement';

export type FeedItem = ContentItem | DiscoverAdItem;

/** `items`: the contents `rows`, with their ads between them. */
type Placed = { rows: readonly ContentItem[]; items: FeedItem[] };

/**
 * Inserts the day's ads between the contents of a column. The contents render first; the ads follow once the rules and the SDK
 * are ready. Each ad counts towards the limit of the day and that of the session, which lasts while the column is open.
 */
export function useFeedAds(navId: Id, rows: readonly ContentItem[]) {
  const placement = usePlacement(AdPosition.discoverFeed);
  const isReady = discoverStorage(isDiscoverAdRulesReady);
  const rule = discoverStorage((stored) => stored.adColumnRules[String(navId)]);
  const takeAds = discoverStorage((stored) => stored.takeColumnAds);
  const [placed, setPlaced] = useState<Placed>({ rows: [], items: [] });
  const [unavailableIds, setUnavailableIds] = useState<readonly string[]>([]);
  const session = useRef({ id: `discover-${platformTime()}-${navId}`, count: 0 });

  // Sends a request only if today's rules haven't loaded yet.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs with each page, and each pull to refresh
  useEffect(() => void ensureDiscoverAdRules().catch(() => {}), [rows]);

  // False when a pull to refresh has changed the contents: then all ads are placed again.
  const isCurrent = placed.rows.every((row, index) => row === rows[index]);
  useLayoutEffect(() => {
    const previous = isCurrent ? placed : { rows: [], items: [] };
    if (!placement || !isReady || previous.rows.length === rows.length) return;
    const { items, insertedCount } = insertDiscoverAds({
      content: rows.slice(previous.rows.length),
      // A page size of 1 makes positions count the loaded contents: pages can be shorter, as repeats are left out.
      page: previous.rows.length + 1,
      pageSize: 1,
      policy: rule && { ...rule, placementId: placement.spaceId, sceneId: placement.sceneId },
      sessionId: session.current.id,
      sessionInsertedCount: session.current.count,
    });
    session.current.count += insertedCount;
    if (insertedCount > 0) takeAds(String(navId), insertedCount);
    setPlaced({ rows, items: [...previous.items, ...items] });
  }, [rows, placed, isCurrent, placement, isReady, navId, rule, takeAds]);

  const items = useMemo(() => {
    const all = isCurrent ? [...placed.items, ...rows.slice(placed.rows.length)] : rows;
    return all.filter((item) => !isAd(item) || (placement && !unavailableIds.includes(item.contentId)));
  }, [isCurrent, placed, rows, placement, unavailableIds]);
  /** Removes an ad that has failed to load or was closed. */
  const onAdUnavailable = useCallback((contentId: string) => setUnavailableIds((before) => [...before, contentId]), []);
  return { items, onAdUnavailable };
}
