import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { accountBalance } from '#/services/requests/wallet';
import { notByLink } from '#/utils/links';
import { BankDetailScreen } from './cards/BankDetailScreen';
import { BankListScreen } from './cards/BankListScreen';
import { PersonalAccountScreen } from './cards/PersonalAccountScreen';
import { ExpenditureIconScreen } from './ledger/ExpenditureIconScreen';
import { TopUpLogDetailScreen } from './topUp/TopUpLogDetailScreen';
import { TopUpLogScreen } from './topUp/TopUpLogScreen';
import { TopUpScreen } from './topUp/TopUpScreen';
import { WalletScreen } from './WalletScreen';
import { LogDetailScreen } from './withdrawal/LogDetailScreen';
import { LogScreen } from './withdrawal/LogScreen';
import { WithdrawScreen } from './withdrawal/WithdrawScreen';

/** The school's wallet: its income and expenses, and the bank cards for withdrawals. */
export const WalletStack = featureStack({
  screens: {
    IndexScreen: { title: '园所钱包', screen: () => WalletScreen, prefetch: () => prefetchRequest(accountBalance, []) },
    BankListScreen: { title: '银行卡列表', screen: () => BankListScreen },
    AccountScreen: {
      title: '个人账户',
      screen: () => PersonalAccountScreen,
      parse: { type: Number, onBound: notByLink },
    },
    BankDetailScreen: { title: '我的银行卡', screen: () => BankDetailScreen },
    ExpenditureIncomeScreen: { title: '支出', screen: () => ExpenditureIconScreen, parse: { status: Number } },
    LogScreen: { title: '提现记录', screen: () => LogScreen },
    LogDetailScreen: { title: '提现单详情', screen: () => LogDetailScreen },
    WithdrawScreen: { title: '提现', screen: () => WithdrawScreen, byLink: 'bare' },
    TopUpScreen: { title: '充值', screen: () => TopUpScreen },
    TopUpLogScreen: { title: '充值记录', screen: () => TopUpLogScreen },
    TopUpLogDetailScreen: { title: '充值记录详情', screen: () => TopUpLogDetailScreen },
  },
});
