import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { centreRoutes } from './centre.ts';
import { giftCardRoutes } from './giftCards.ts';
import { purchaseRoutes } from './purchase.ts';

export const member: Feature = {
  home: [{ title: '会员中心', icon: 'crown', link: stackLink('MemberStack'), for: 'parent' }],
  walk: {
    MemberStack: {
      RenewScreen: { as: 'father' },
    },
  },
  api: [centreRoutes, giftCardRoutes, purchaseRoutes],
};
