import { route } from '../../core/router.ts';
import { columns } from './columns.ts';

/** Where and how often ads stand in the feed today. */
export const adRuleRoutes = [
  route('get', '/app/v1/content/ad-rules', ({ world }) => ({
    listPageRule: [0, ...columns(world).map(({ navId }) => navId)].map((navId) => ({
      navId,
      dailyTimes: 6,
      firstIndex: 5,
      interval: 8,
      positionId: 18,
    })),
    articleDetailPageRule: { dailyTimes: 5 },
  })),
];
