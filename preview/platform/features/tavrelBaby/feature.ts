import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { parentOrderRoutes } from './parentOrders.ts';
import { salesRoutes } from './sales.ts';
import { schoolOrderRoutes } from './schoolOrders.ts';
import { serviceRoutes } from './service.ts';

export const tavrelBaby: Feature = {
  home: [{ title: '视频服务', icon: 'video-camera', link: stackLink('TavrelStack') }],
  api: [parentOrderRoutes, salesRoutes, schoolOrderRoutes, serviceRoutes],
};
