import { isInMonth } from '../../core/calendar.ts';
import { month, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { staffRoute } from '../../core/router.ts';
import { findOrder, type Order, ordersOf, TRANSFER } from '../../school/orders.ts';
import { topUp } from './transactions.ts';
import { wallet } from './wallet.ts';

export const topUpRoutes = [
  staffRoute('post', '/v1/base/order/balance/recharge', ({ world, body }) => {
    const form = read(body, {
      amount: number('充值金额', 1),
      payMethod: oneOf('支付方式', [1, 2, 3]),
      payProofUrl: optional(text('凭证', 20_000), ''),
    });
    if (form.payMethod === TRANSFER && !form.payProofUrl) refuse(400, '请上传凭证');
    const { orderId, orderNo } = topUp(world, wallet(world), form);
    return { orderId, orderNo };
  }),

  staffRoute('get', '/v1/base/order/balance-recharge', ({ world, query }) => {
    const filters = read(query, { month: month('月份') });
    wallet(world); // Creates the wallet's seeds, and with them its past orders.
    const found = ordersOf(world, 'topUp').filter(({ createTime }) => isInMonth(createTime, filters.month));
    return pageOf(found.map(describeTopUp), query);
  }),

  staffRoute('get', '/v1/base/order/detail/:orderNo', ({ world, params }) => {
    wallet(world);
    return describeTopUp(findOrder(world, params.orderNo));
  }),
];

/** State 0 means that an offline transfer waits for its review, or an online order for its payment. */
const describeTopUp = ({ kind, onPaid, ...order }: Order) => ({
  ...order,
  payAmount: order.amount,
  payMode: order.payMethod === TRANSFER ? 1 : 0,
  orderStatus: order.payTime > 0 ? 3 : 0,
});
