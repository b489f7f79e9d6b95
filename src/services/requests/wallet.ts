import { filled, listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { settings } from '#/settings';

// Money is in fen, months are "YYYY-MM", other times Unix seconds; lists page from 1.

/** `balance` is what can be spent of `totalAmount`. */
export type WalletBalance = { balance?: number; totalAmount: number; frozenMoney: number };

export const accountBalance = question(
  () => ({ url: eduUrl`/v1/base/account/balance`, method: 'get', isForAnyChild: true }),
  filled<WalletBalance>,
);

type TopUp = {
  /** One of `payBy`. */
  payMethod: number;
  amount: number;
  /** 1 for an offline transfer, else 0. */
  payMode: number;
  /** The JSON text of the pictures that prove a transfer, "" for none. */
  payProofUrl: string;
  remark: string;
};

export const accountTopUp = (data: TopUp) =>
  requestClient<{ orderNo: string }>({ url: eduUrl`/v1/base/order/balance/recharge`, method: 'post', data });

/** `invoiceType`: the id of one of `AppConfig`'s invoice types. */
export const accountWithdraw = (data: { amount: number; invoiceType: number; bankId: Id }) =>
  requestClient<{ tradeNo: string }>({ url: eduUrl`/v1/base/account/withdraw`, method: 'post', data });

export const accountWithdrawAttach = (data: { tradeNo: string; attachments: string }) =>
  requestClient({ url: eduUrl`/v1/base/account/withdraw/attach/${data.tradeNo}`, method: 'patch', data });

export type BankCard = {
  /** "" for a new card. */
  bankId: Id;
  /** See `accountTypes`. */
  type: number;
  userName: string;
  bankName: string;
  interBankNo: string;
  bankNo: string;
  mobile: string;
  idCard: string;
};

/** Adds a card, or changes the one of that `bankId`; `code` came by SMS. */
export const addBank = (data: BankCard & { code: string }) =>
  requestClient({ url: eduUrl`/v1/base/account/bank`, method: 'post', data });

export const delBank = (params: { bankId: Id }) =>
  requestClient({ url: eduUrl`/v1/base/account/bank/${params.bankId}`, method: 'delete', params });

export const getBankDetail = question(
  ({ bankId }: { bankId: Id }) => ({ url: eduUrl`/v1/base/account/bank/${bankId}`, method: 'get' }),
  filled<BankCard>,
);

export const getBankList = question(
  () => ({ url: eduUrl`/v1/base/account/bank/list`, method: 'get' }),
  listOf<BankCard>,
);

export type MonthPage = { page: number; perPage: number; month: string };

/** `balance` is what the wallet held afterwards. */
export type BalanceRecord = { type: number; time: number; amount: number; balance: number };

/** `type`: 1 income, 2 expense. */
export const getAccountRecords = question(
  (params: MonthPage & { type: number }) => ({ url: eduUrl`/v1/base/account/balance/records`, method: 'get', params }),
  listOf<BalanceRecord>,
);

export type WithdrawalRecord = {
  tradeNo: string;
  amount: number;
  payable_money: number;
  /** What is paid out after tax; certain once `status` is 2. */
  arrivalAmount: number;
  status: number;
  createTime: number;
  instName: string;
  /** The card as it was then: `bankNo` is the branch's number and `cardNo` the card's. */
  bankInfo?: Pick<BankCard, 'type' | 'userName' | 'bankName' | 'bankNo' | 'mobile' | 'idCard'> & { cardNo: string };
  /** Why it was rejected: the platform has several names for it. */
  remark?: string;
  rejectReason?: string;
  reject_reason?: string;
  reviewRemark?: string;
  review_remark?: string;
  /** The JSON text of three lists of pictures: `withdrawal`, `bill` and `entrustedLetter`; "" or "{}" without any. */
  attachments?: string;
};

export const withdrawList = question(
  (params: MonthPage) => ({ url: eduUrl`/v1/base/account/withdraw/list`, method: 'get', params }),
  listOf<WithdrawalRecord>,
);

export const withdrawDetail = question(
  (params: { tradeNo: string }) => ({
    url: eduUrl`/v1/base/account/withdraw/${params.tradeNo}`,
    method: 'get',
    params,
  }),
  filled<WithdrawalRecord>,
);

export type TopUpOrder = {
  orderNo: string;
  amount: number;
  payAmount: number;
  payMethod: number;
  payMode: number;
  orderStatus: number;
  tradeNo?: string;
  createTime: number;
  /** 0 or missing while unpaid. */
  payTime?: number;
  payProofUrl: string;
};

export const topUpRecodeList = question(
  (params: MonthPage) => ({ url: eduUrl`/v1/base/order/balance-recharge`, method: 'get', params }),
  listOf<TopUpOrder>,
);

export const topUpRecodeDetail = question(
  (params: { orderNo: string }) => ({ url: eduUrl`/v1/base/order/detail/${params.orderNo}`, method: 'get', params }),
  filled<TopUpOrder>,
);

/** Texts and tables that change without a new build. */
export type AppConfig = {
  /** The invoice types of a withdrawal; 3 is "不开票". */
  invoicing: { id: number; title: string }[];
  /** The flowers of the ten steps of the rewarded-video ladder. */
  reward: number[];
  /** By a video-service package's months. */
  tavrelPackageTip: Record<string, string>;
};

export const getInvoiceConfig = question(
  () => ({ url: `${settings.mediaUrl}/production/app/json/appConfig.json`, method: 'get', isForAnyChild: true }),
  (config: AppConfig) => config,
);
