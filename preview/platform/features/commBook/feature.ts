import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { itemRoutes } from './items.ts';
import { periodRoutes } from './periods.ts';
import { reviewRoutes } from './reviews.ts';

export const commBook: Feature = {
  home: [
    { title: '家园联系册', icon: 'love-letter', link: stackLink('CommBookStack'), for: 'teacher' },
    { title: '家园联系册', icon: 'love-letter', link: stackLink('CommBookStack', 'ParentIndexScreen'), for: 'parent' },
  ],
  api: [periodRoutes, itemRoutes, reviewRoutes],
};
