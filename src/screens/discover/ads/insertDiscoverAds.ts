import { nonNegativeInteger, normalizeDiscoverAdPolicy } from '#/services/discoverAds/policy';
import type { DiscoverAdPolicy } from '#/store/discoverStorage';

/** An advertisement among the contents of the feed. */
export type DiscoverAdItem = Pick<DiscoverAdPolicy, 'placementId' | 'policyVersion' | 'positionId' | 'sceneId'> & {
  contentId: string;
  itemType: 'advertisement';
  /** Counts the ads of a session, from 1 on. */
  adIndex: number;
};

export const isAd = (item: object): item is DiscoverAdItem => 'itemType' in item && item.itemType === 'advertisement';

type Page<Content> = {
  content: readonly Content[];
  /** From 1 on. */
  page: number;
  pageSize: number;
  policy?: DiscoverAdPolicy;
  sessionId: string;
  /** How many ads this session has placed already. */
  sessionInsertedCount: number;
};

/** Inserts ads between the contents of one page, as the column's policy says. Positions count contents only, not ads. */
export function insertDiscoverAds<Content extends object>({ content, page, pageSize, ...session }: Page<Content>) {
  const { sessionId, sessionInsertedCount } = session;
  const isPage = [page, pageSize].every((number) => Number.isSafeInteger(number) && number >= 1);
  if (!session.policy || !isPage) return { items: [...content], insertedCount: 0 };

  const { navId, dailyTimes, sessionLimit, firstIndex, interval, ...ad } = normalizeDiscoverAdPolicy(session.policy);
  const previousCount = nonNegativeInteger(sessionInsertedCount);
  const maxCount = interval > 0 ? Math.min(dailyTimes, Math.max(sessionLimit - previousCount, 0)) : 0;
  let insertedCount = 0;
  const items = content.flatMap((item, index): (Content | DiscoverAdItem)[] => {
    const distance = (page - 1) * pageSize + index + 1 - firstIndex;
    if (insertedCount >= maxCount || distance < 0 || distance % interval !== 0) return [item];
    insertedCount += 1;
    const adIndex = previousCount + insertedCount;
    const { placementId, policyVersion, positionId, sceneId } = ad;
    return [
      item,
      {
        contentId: `discover-ad:${sessionId}:${navId}:${adIndex}`,
        itemType: 'advertisement',
        adIndex,
        placementId,
        policyVersion,
        positionId,
        sceneId,
      },
    ];
  });
  return { items, insertedCount };
}
