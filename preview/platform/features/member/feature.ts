import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { centreRoutes } from './centre.ts';
import { giftCardRoutes } from './giftCards.ts';
import { purchaseRoutes } from './purchase.ts';
import { questionnairePage } from './site/questionnaire.ts';

export const member: Feature = {
  home: [
    { title: '开通会员', icon: 'crown', link: stackLink('MemberStack'), for: 'parent' },
    { title: '会员中心', icon: 'gem-stone', link: stackLink('MemberStack', 'MemberCenter'), for: 'parent' },
  ],
  walk: {
    MemberStack: {
      ParentsIndexScreen: { as: 'father', steps: ['立即领取', '关闭'] },
      RenewScreen: { as: 'father' },
      MemberCenter: { as: 'parent' },
      ReceiveCardScreen: { as: 'father', params: { cardId: 1 } },
      ExportLogScreen: { as: 'parent' },
      AutoRenewalScreen: { as: 'parent' },
      QuestionnaireScreen: { as: 'parent' },
    },
  },
  openPages: { '/activity/questionnaire': ({ world }) => questionnairePage(world) },
  api: [centreRoutes, giftCardRoutes, purchaseRoutes],
};
