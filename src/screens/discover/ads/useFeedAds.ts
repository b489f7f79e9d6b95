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

/** Contents that have got their ads, and the list of both. */
type Placed = { rows: readonly ContentItem[]; items: FeedItem[] };

/**
 * Puts the day's ads between the contents of a column. The contents don't wait for them: an ad comes when rules and SDK are
 * there. Each one counts, for the day and for as long as the column is open.
 */
export function useFeedAds(navId: Id, rows: readonly ContentItem[]) {
  const placement = usePlacement(AdPosition.discoverFeed);
  const isReady = discoverStorage(isDiscoverAdRulesReady);
  const rule = discoverStorage((stored) => stored.adColumnRules[String(navId)]);
  const takeAds = discoverStorage((stored) => stored.takeColumnAds);
  const [placed, setPlaced] = useState<Placed>({ rows: [], items: [] });
  const [gone, setGone] = useState<readonly string[]>([]);
  const session = useRef({ id: `discover-${platformTime()}-${navId}`, count: 0 });

  // Once they are there this asks nothing; after midnight it does.
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each page, and each pull
  useEffect(() => void ensureDiscoverAdRules().catch(() => {}), [rows]);

  // A column that was pulled anew begins again where its contents have changed.
  const isCurrent = placed.rows.every((row, place) => row === rows[place]);
  useLayoutEffect(() => {
    const known = isCurrent ? placed : { rows: [], items: [] };
    if (!placement || !isReady || known.rows.length === rows.length) return;
    const { items, insertedCount } = insertDiscoverAds({
      content: rows.slice(known.rows.length),
      // A page that has lost its repeats is shorter: places count from the contents that are there.
      page: known.rows.length + 1,
      pageSize: 1,
      policy: rule && { ...rule, placementId: placement.spaceId, sceneId: placement.sceneId },
      sessionId: session.current.id,
      sessionInsertedCount: session.current.count,
    });
    session.current.count += insertedCount;
    if (insertedCount > 0) takeAds(String(navId), insertedCount);
    setPlaced({ rows, items: [...known.items, ...items] });
  }, [rows, placed, isCurrent, placement, isReady, navId, rule, takeAds]);

  const items = useMemo(() => {
    const all = isCurrent ? [...placed.items, ...rows.slice(placed.rows.length)] : rows;
    return all.filter((item) => !isAd(item) || (placement && !gone.includes(item.contentId)));
  }, [isCurrent, placed, rows, placement, gone]);
  /** One that has failed or was closed leaves the feed. */
  const onAdUnavailable = useCallback((contentId: string) => setGone((before) => [...before, contentId]), []);
  return { items, onAdUnavailable };
}
