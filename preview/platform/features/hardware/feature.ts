import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { stockRoutes } from './products.ts';
import { relayRoutes } from './relay.ts';

export const hardware: Feature = {
  home: [{ title: '设备商城', icon: 'shopping-cart', link: stackLink('HardwareStack'), for: 'teacher' }],
  api: [relayRoutes, stockRoutes],
};
