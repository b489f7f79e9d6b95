import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { rankRoutes } from './ranks.ts';
import { taskRoutes } from './tasks.ts';

export const point: Feature = {
  home: [{ title: '小红花', icon: 'hibiscus', link: stackLink('PointStack') }],
  api: [rankRoutes, taskRoutes],
};
