/*
 * Joins the parts of the feed into one feature: home entry, sample screens, API routes and the
 * page that stands in for the Office viewer. The sample screens rely on seeded data: content 1
 * must exist, and `navId` 101 must remain the column 习惯养成, whose title is repeated here.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { adRuleRoutes } from './adRules.ts';
import { cloudDiskRoutes } from './cloudDisk.ts';
import { contentRoutes } from './contents.ts';
import { girdRoutes } from './girds.ts';
import { officeViewer } from './site/officeViewer.ts';

export const discover: Feature = {
  home: [{ title: '发现', icon: 'magnifying-glass-tilted-left', link: stackLink('DiscoverStack') }],
  walk: {
    DiscoverStack: {
      IndexScreen: { as: 'parent', steps: ['跳过'] },
      CollectScreen: { as: 'nurse' },
      InfoDetailScreen: { params: { contentId: 1 } },
      CategoryDetailScreen: { params: { navId: 101, title: '习惯养成' } },
      MediaViewScreen: { params: { file: '<preview>/production/films/kite.mp4', fileType: 'video', contentId: 1 } },
      FilePrViewScreen: { params: { file: '<preview>/production/files/家长会通知.pdf' } },
    },
  },
  api: [contentRoutes, girdRoutes, adRuleRoutes, cloudDiskRoutes],
  openPages: { '/op/embed.aspx': ({ world }) => officeViewer(world) },
};
