import { listOf, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { BankCard } from './bankCards';
import type { MonthPage } from './records';

// Money is in fen, months are "YYYY-MM", other times Unix seconds; lists page from 1.

/** `invoiceType`: the id of one of `AppConfig`'s invoice types. */
export const accountWithdraw = (data: { amount: number; invoiceType: number; bankId: Id }) =>
  requestClient<{ tradeNo: string }>({ url: eduUrl`/v1/base/account/withdraw`, method: 'post', data });

export const accountWithdrawAttach = (data: { tradeNo: string; attachments: string }) =>
  requestClient({ url: eduUrl`/v1/base/account/withdraw/attach/${data.tradeNo}`, method: 'patch', data });

export type WithdrawalRecord = {
  tradeNo: string;
  amount: number;
  payable_money: number;
  /** The amount after tax; final once `status` is 2. */
  arrivalAmount: number;
  status: number;
  createTime: number;
  instName: string;
  /** The card at the time of the withdrawal: `bankNo` is the branch's number and `cardNo` the card's. */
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
  nonEmpty<WithdrawalRecord>,
);
