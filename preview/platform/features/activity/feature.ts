import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const activity: Feature = {
  home: [{ title: '小红花活动', icon: 'party-popper', link: stackLink('ActivityStack') }],
};
