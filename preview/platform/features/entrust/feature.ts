import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { entrustRoutes } from './entrust.ts';

export const entrust: Feature = {
  home: [{ title: '嘱托', icon: 'open-book', link: stackLink('EntrustStack') }],
  walk: {
    EntrustStack: {
      DetailScreen: { params: { id: 1 } },
      IndexScreen: { as: 'parent' },
    },
  },
  api: [entrustRoutes],
};
