import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { ContentItem } from '#/screens/discover/requests';
import type { Id } from '#/services/serviceAddresses';
import { discoverStorage } from '#/store';
import { AdPosition } from '#/store/useAdvertisementStore';
import { ensureDiscoverAdRules, isDiscoverAdRulesReady } from './adRules';
import { type DiscoverAdItem, insertDiscoverAds, isAd } from './insertDiscoverAds';
import { usePlacement } from './usePlacement';

export type FeedItem = ContentItem | DiscoverAdItem;

/** Contents that have got their ads, and the list of both. */
type Placed = { rows: readonly ContentItem[]; items: FeedItem[] };

/**
 * Puts the day's ads between the contents of a column. The contents don't wait for them: an ad comes when rules and SDK are
 * there. Each one counts, for the day and for as long as the column is open.
 */
export function useFeedAds(navId: Id, rows: readonly ContentItem[], pageSize: number) {
  const placement = usePlacement(AdPosition.discoverFeed);
  const isReady = discoverStorage(isDiscoverAdRulesReady);
  const [placed, setPlaced] = useState<Placed>({ rows: [], items: [] });
  const [gone, setGone] = useState<readonly string[]>([]);
  const session = useRef({ id: `discover-${Date.now()}-${navId}`, count: 0 });

  // Once they are there this asks nothing; after midnight it does.
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each page
  useEffect(() => void ensureDiscoverAdRules().catch(() => {}), [rows.length]);

  // A column that was pulled anew begins again where its contents have changed.
  const isCurrent = placed.rows.every((row, place) => row === rows[place]);
  useLayoutEffect(() => {
    const known = isCurrent ? placed : { rows: [], items: [] };
    if (!placement || !isReady || known.rows.length === rows.length) return;
    const items: FeedItem[] = [...known.items];
    for (let start = known.rows.length; start < rows.length; start += pageSize) {
      const { adColumnRules, setAdColumnRules } = discoverStorage.getState();
      const rule = adColumnRules[String(navId)];
      const { id: sessionId, count } = session.current;
      const page = insertDiscoverAds({
        content: rows.slice(start, start + pageSize),
        page: start / pageSize + 1,
        pageSize,
        policy: rule && { ...rule, placementId: placement.spaceId, sceneId: placement.sceneId },
        sessionId,
        sessionInsertedCount: count,
      });
      items.push(...page.items);
      if (!rule || page.insertedCount === 0) continue;
      session.current.count += page.insertedCount;
      const dailyTimes = Math.max(rule.dailyTimes - page.insertedCount, 0);
      setAdColumnRules({ ...adColumnRules, [String(navId)]: { ...rule, dailyTimes } });
    }
    setPlaced({ rows, items });
  }, [rows, placed, isCurrent, placement, isReady, navId, pageSize]);

  const items = useMemo(() => {
    const all = isCurrent ? [...placed.items, ...rows.slice(placed.rows.length)] : rows;
    return all.filter((item) => !isAd(item) || (placement && !gone.includes(item.contentId)));
  }, [isCurrent, placed, rows, placement, gone]);
  /** One that has failed or was closed leaves the feed. */
  const onAdUnavailable = useCallback((contentId: string) => setGone((before) => [...before, contentId]), []);
  return { items, onAdUnavailable };
}
