import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { cardRoutes } from './cards.ts';
import { moneyRoutes } from './money.ts';
import { walletPaymentRoutes } from './payFromWallet.ts';
import { topUpRoutes } from './topUps.ts';

export const wallet: Feature = {
  home: [{ title: '园所钱包', icon: 'purse', link: stackLink('WalletStack'), for: 'teacher' }],
  walk: {
    WalletStack: {
      AccountScreen: { params: { id: 1, type: 1 } },
      BankDetailScreen: { params: { id: 1 } },
      ExpenditureIncomeScreen: { params: { status: 1 } },
      LogDetailScreen: { params: { tradeNo: 'TX9' } },
      TopUpLogDetailScreen: { params: { orderNo: 'CZ1903' } },
    },
  },
  api: [cardRoutes, moneyRoutes, topUpRoutes, walletPaymentRoutes],
};
