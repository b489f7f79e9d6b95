import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const listening: Feature = {
  home: [{ title: '倾听记录', icon: 'headphone', link: stackLink('ListeningStack'), for: 'teacher' }],
};
