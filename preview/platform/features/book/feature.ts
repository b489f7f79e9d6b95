import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const book: Feature = {
  home: [{ title: '绘本馆', icon: 'books', link: stackLink('BookStack') }],
};
