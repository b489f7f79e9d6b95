import { nonEmpty, question } from '#/services/question';
import { eduUrl } from '#/services/serviceAddresses';

// The school's wallet. Money is in fen.

/** `balance` is what can be spent of `totalAmount`. */
export type WalletBalance = { balance?: number; totalAmount: number; frozenMoney: number };

export const accountBalance = question(
  () => ({ url: eduUrl`/v1/base/account/balance`, method: 'get', isForAnyChild: true }),
  nonEmpty<WalletBalance>,
);
