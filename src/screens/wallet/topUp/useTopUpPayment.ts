import { type PaymentStatus, paymentStatus } from '#/components/payment/paymentStatus';
import { noWarning, type OrderSource, type PaymentOptions, usePayment } from '#/components/payment/usePayment';
import { topUpRecodeDetail } from '#/screens/wallet/requests/topUp';
import type { Id } from '#/services/serviceAddresses';

/** `usePayment` for top-ups of the wallet; `amount` is in fen. These orders have no id but their number. */
export function useTopUpPayment(outcome: PaymentOptions) {
  const { pay, ...payment } = usePayment({ kind: 'topUp', statusOf, ...outcome });
  return {
    ...payment,
    pay: (amount: number, payMethod: number, source: OrderSource) =>
      pay({ contents: { amount }, price: amount, payMethod, getWarning: noWarning }, source),
  };
}

export const orderOf = (orderNo: string) => ({ orderId: orderNo, orderNo });

async function statusOf(orderNo: Id): Promise<PaymentStatus> {
  const { orderStatus, payTime } = await topUpRecodeDetail({ orderNo: String(orderNo) });
  if ([5, 6].includes(orderStatus)) return 'closed';
  return payTime || orderStatus > 0 ? 'paid' : paymentStatus(orderStatus);
}
