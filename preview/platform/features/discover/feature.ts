import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const discover: Feature = {
  home: [{ title: '发现', icon: 'magnifying-glass-tilted-left', link: stackLink('DiscoverStack') }],
};
