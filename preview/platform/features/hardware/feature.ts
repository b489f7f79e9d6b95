/*
 * Describes the device shop to the preview: its entry on the home screen, the steps that lead to
 * its screens, and its routes. The shop's own routes are reached through `relayRoutes`, so they
 * aren't listed here.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { stockRoutes } from './products.ts';
import { relayRoutes } from './relay.ts';

export const hardware: Feature = {
  home: [{ title: '硬件采购', icon: 'shopping-cart', link: stackLink('HardwareStack'), for: 'teacher' }],
  walk: {
    HardwareStack: {
      ProductDetailScreen: { params: { product_id: 101 } },
      OrderSubmitScreen: { as: 'principal', from: 'ProductDetailScreen', steps: ['立即购买', '立即购买'] },
      ShoppingCartScreen: { from: 'ProductDetailScreen', steps: ['加入购物车', '加入购物车', '购物车'] },
      SearchScreen: { steps: [{ type: '考勤' }] },
    },
  },
  api: [relayRoutes, stockRoutes],
};
