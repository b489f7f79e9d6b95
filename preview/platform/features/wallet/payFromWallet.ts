import { id, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { checkPermission, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { findOrder, findOrderById, payOrder } from '../../school/orders.ts';
import type { Entry } from './records.ts';
import { addWalletEntry } from './transactions.ts';
import { wallet } from './wallet.ts';

/** The `type` of a wallet entry, by the kind of the order. */
const types: Record<string, Entry['type']> = { parents: 2, cameras: 7, devices: 8 };

/** Pays an order of the school from its wallet. */
export function payFromWallet(world: World, orderNo: string) {
  const { kind, amount, payTime } = findOrder(world, orderNo);
  if (payTime > 0) return;
  if (amount > wallet(world).balance) refuse(400, '钱包余额不足');
  const type = types[kind] ?? 3;
  if (amount > 0) addWalletEntry(wallet(world), { type, isIncome: false, amount }, world.now().unix());
  payOrder(world, orderNo);
}

export const walletPaymentRoutes = [
  /** For all orders of the video service by the school. */
  staffRoute('post', '/v1/base/order/balance/pay', (call) => {
    const { orderId } = read(call.body, { orderId: id('订单') });
    const { orderNo, amount } = findOrderById(call.world, orderId);
    if (amount > 0) checkPermission(call, 'wallet', '使用钱包支付'); // a free order takes nothing from the wallet
    payFromWallet(call.world, orderNo);
  }),
];
