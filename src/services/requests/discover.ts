import type { RawAdPolicy } from '#/services/discoverAds/policy';
import { listOf, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A banner or a quick link. `linkType` 4 leads into the discover feed, any other one is opened by the host. */
export type GirdEntry = { title: string; img: string; link: string; linkType: number };

/** `position`: 1 the recommended column, 4 another one (`navId`), 5 the member centre. `girdType`: 1 quick links, 2 banners. */
export const getGirds = question(
  (params: { position: number; girdType: number; navId?: Id }) => ({
    url: eduUrl`/app/v1/content/girds`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  listOf<GirdEntry>,
);

/** Where and how often ads stand today: in the feed by column, and on the pages of articles. */
export const getAdRules = question(
  () => ({ url: eduUrl`/app/v1/content/ad-rules`, method: 'get', isForAnyChild: true }),
  (body: { listPageRule?: RawAdPolicy[] | null; articleDetailPageRule?: { dailyTimes?: unknown } | null }) => body,
);
