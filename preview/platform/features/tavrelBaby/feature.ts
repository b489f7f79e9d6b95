import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { parentOrderRoutes } from './parentOrders.ts';
import { parentPurchaseRoutes } from './parentPurchase.ts';
import { proxyOpenRoutes } from './proxyOpen.ts';
import { schoolOrderRoutes } from './schoolOrders.ts';
import { serviceRoutes } from './service.ts';

export const tavrelBaby: Feature = {
  home: [
    { title: '视频服务', icon: 'video-camera', link: stackLink('TavrelStack'), for: 'parent' },
    { title: '购买记录', icon: 'scroll', link: stackLink('TavrelStack', 'ParentOrderListScreen'), for: 'parent' },
    { title: '岚汐宝贝', icon: 'camera', link: stackLink('TavrelStack', 'IndexScreen'), for: 'teacher' },
    {
      title: '开通视频服务',
      icon: 'film-projector',
      link: stackLink('TavrelStack', 'ProxyOpenScreen'),
      for: 'teacher',
    },
    { title: '服务订单', icon: 'receipt', link: stackLink('TavrelStack', 'OrderListScreen'), for: 'teacher' },
  ],
  walk: {
    TavrelStack: {
      IndexScreen: { as: 'principal' },
      ParentIndexScreen: { as: 'parent' },
      ParentOrderListScreen: { as: 'parent' },
      VideoServiceOrderDetailScreen: { as: 'parent', params: { orderId: 50_001 } },
      OrderListScreen: { params: { index: 1 } },
      OrderDetailScreen: { from: 'OrderListScreen', steps: ['岚汐宝贝服务续签'] },
      SignContract: { from: 'OrderListScreen', steps: ['硬件订单', '部分发货', '签署合同'] },
      ProxyOpenPayScreen: { from: 'ProxyOpenScreen', steps: ['李沐辰', '下一步'] },
    },
  },
  api: [parentOrderRoutes, proxyOpenRoutes, parentPurchaseRoutes, schoolOrderRoutes, serviceRoutes],
};
