import { maybeEmpty, question } from '#/services/question';
import { eduUrl } from '#/services/serviceAddresses';

// The school's wallet. Money is in fen.

/** `balance` is what can be spent of `totalAmount`. The platform may leave out an amount of 0. */
export type WalletBalance = { balance?: number; totalAmount?: number; frozenMoney?: number };

export const accountBalance = question(
  () => ({ url: eduUrl`/v1/base/account/balance`, method: 'get', isForAnyChild: true }),
  maybeEmpty<WalletBalance>,
);
