import { type PaymentStatus, paymentStatus } from '#/components/payment/nextStep';
import { type Outcome, usePayment } from '#/components/payment/usePayment';
import { topUpRecodeDetail } from '#/services/requests/wallet';
import type { Id } from '#/services/serviceAddresses';

/** `usePayment` for money that goes into the wallet. Its orders are named by their numbers alone. */
export const useTopUpPayment = (outcome: Outcome) => usePayment({ kind: 'topUp', statusOf, ...outcome });

export const orderOf = (orderNo: string) => ({ orderId: orderNo, orderNo });

async function statusOf(orderNo: Id): Promise<PaymentStatus> {
  const { orderStatus, payTime } = await topUpRecodeDetail({ orderNo: String(orderNo) });
  if ([5, 6].includes(orderStatus)) return 'closed';
  return payTime || orderStatus > 0 ? 'paid' : paymentStatus(orderStatus);
}
