/*
 * Registers listening with the preview: a home entry for teachers, sample parameters for the
 * detail screen, two route lists and the mobile-site page of one record.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { recordRoutes } from './recordRoutes.ts';
import { reportRoutes } from './reportRoutes.ts';
import { detailPage } from './site/detail.ts';

/**
 * The walk opens record 1, which seeds.ts creates as a finished one outside the empty scene.
 */
export const listening: Feature = {
  home: [{ title: '倾听记录', icon: 'headphone', link: stackLink('ListeningStack'), for: 'teacher' }],
  walk: {
    ListeningStack: {
      // The teacher's own record, which she may change.
      DetailScreen: { params: { listeningId: 1, organizerUserId: 511 } },
    },
  },
  api: [recordRoutes, reportRoutes],
  pages: { '/listening/detail': ({ world, user, query }) => detailPage(world, user, String(query.listeningId)) },
};
