import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { activityRoutes } from './activity.ts';
import { activityPage } from './site/activity.ts';

export const activity: Feature = {
  home: [
    {
      title: '小红花活动',
      icon: 'party-popper',
      link: stackLink('ActivityStack', 'FlowerActivityScreen', { id: 7, title: '瓜分百万小红花' }),
    },
  ],
  walk: { ActivityStack: { FlowerActivityScreen: { as: 'parent', params: { id: 7, title: '瓜分百万小红花' } } } },
  api: [activityRoutes],
  pages: { '/flowerActivityTemplate': ({ world, query }) => activityPage(world, query) },
};
