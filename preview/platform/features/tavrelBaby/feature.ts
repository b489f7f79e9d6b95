import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const tavrelBaby: Feature = {
  home: [{ title: '视频服务', icon: 'video-camera', link: stackLink('TavrelStack') }],
};
