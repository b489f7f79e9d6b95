import { listOf, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl } from '#/services/serviceAddresses';
import type { MonthPage } from './records';

// Money is in fen, months are "YYYY-MM", other times Unix seconds; lists page from 1.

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
  nonEmpty<TopUpOrder>,
);
