import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { cardRoutes } from './cards.ts';
import { moneyRoutes } from './money.ts';
import { topUpRoutes } from './topUps.ts';

export const wallet: Feature = {
  home: [{ title: '校园钱包', icon: 'purse', link: stackLink('WalletStack'), for: 'teacher' }],
  api: [cardRoutes, moneyRoutes, topUpRoutes],
};
