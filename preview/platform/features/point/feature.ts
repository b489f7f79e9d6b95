/*
 * Registers the flower screens with the platform: home tiles that differ for parents and teachers,
 * the parent screens of the walk, and the routes for ranks and tasks. The two tiles with the same
 * title open different screens, depending on the user's role.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { rankRoutes } from './ranks.ts';
import { taskRoutes } from './tasks.ts';

export const point: Feature = {
  home: [
    { title: '宝贝之星', icon: 'glowing-star', link: stackLink('PointStack'), for: 'parent' },
    { title: '小红花', icon: 'hibiscus', link: stackLink('PointStack', 'ParentsTaskScreen'), for: 'parent' },
    { title: '小红花', icon: 'hibiscus', link: stackLink('PointStack', 'TeacherTaskScreen'), for: 'teacher' },
    { title: '小红花排行', icon: 'trophy', link: stackLink('PointStack', 'TeacherIndexScreen'), for: 'teacher' },
  ],
  walk: {
    PointStack: {
      ParentsIndexScreen: { as: 'parent' },
      ParentsTaskScreen: { as: 'parent' },
      PointRecordScreen: { as: 'parent' },
    },
  },
  api: [rankRoutes, taskRoutes],
};
