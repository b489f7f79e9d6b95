import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const commBook: Feature = {
  home: [{ title: '家园联系册', icon: 'love-letter', link: stackLink('CommBookStack') }],
};
