import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { planRoutes } from './plans.ts';

export const weeklyPlan: Feature = {
  home: [{ title: '周计划', icon: 'sun-behind-small-cloud', link: stackLink('WeeklyPlanStack') }],
  api: [planRoutes],
};
