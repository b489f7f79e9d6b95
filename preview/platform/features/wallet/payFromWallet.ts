import { refuse } from '../../core/reply.ts';
import type { World } from '../../core/world.ts';
import { findOrder, payOrder } from '../../school/orders.ts';
import { bookEntry } from './moves.ts';
import type { Entry } from './records.ts';
import { wallet } from './wallet.ts';

/** The school pays an order out of its wallet; `type` says for what. */
export function payFromWallet(world: World, orderNo: string, type: Entry['type']) {
  const { amount, payTime } = findOrder(world, orderNo);
  if (payTime > 0) return;
  if (amount > wallet(world).balance) refuse(400, '钱包余额不足');
  bookEntry(wallet(world), { type, isIncome: false, amount }, world.now().unix());
  payOrder(world, orderNo);
}
