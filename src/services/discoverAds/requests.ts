import { question } from '#/services/question';
import { eduUrl } from '#/services/serviceAddresses';
import type { RawAdPolicy } from './policy';

/** Where and how often ads are shown today: in each column of the feed, and on the pages of articles. */
export const getAdRules = question(
  () => ({ url: eduUrl`/app/v1/content/ad-rules`, method: 'get', isForAnyChild: true }),
  (body: { listPageRule?: RawAdPolicy[] | null; articleDetailPageRule?: { dailyTimes?: unknown } | null }) => body,
);
