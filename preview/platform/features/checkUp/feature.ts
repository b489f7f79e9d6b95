import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const checkUp: Feature = {
  home: [{ title: '晨检', icon: 'thermometer', link: stackLink('CheckUpStack'), for: 'teacher' }],
};
