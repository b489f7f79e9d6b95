import { listOf, question } from '#/services/question';
import { eduUrl } from '#/services/serviceAddresses';

// Money is in fen, months are "YYYY-MM", other times Unix seconds; lists page from 1.

export type MonthPage = { page: number; perPage: number; month: string };

/** `balance` is what the wallet held afterwards. */
export type BalanceRecord = { type: number; time: number; amount: number; balance: number };

/** `type`: 1 income, 2 expense. */
export const getAccountRecords = question(
  (params: MonthPage & { type: number }) => ({ url: eduUrl`/v1/base/account/balance/records`, method: 'get', params }),
  listOf<BalanceRecord>,
);
