import { fail, RequestError } from '#/services/requestClient';
import { balancePay, getParentOrderDetail } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { payBy } from '#/utils/codeTables';
import { paymentStatus } from './nextStep';
import { type OrderSource, type Outcome, type Purchase, usePayment } from './usePayment';

const KIND = 'parent';

/**
 * `usePayment` for what parents buy: the membership and the video service, alone or together. What staff have opened for
 * them may be paid from the school's wallet.
 */
export function useParentPayment(outcome: Outcome) {
  const { pay, isBusy } = usePayment({ kind: KIND, statusOf, payFromWallet, ...outcome });
  return {
    pay: (purchase: Purchase, source: OrderSource) =>
      pay(purchase, typeof source === 'function' ? async () => atPrice(purchase, await source()) : source),
    isBusy,
  };
}

/** Whether an order of theirs has just been paid, which the platform may not know yet. */
export const useIsJustPaid = () => {
  const { isPaid } = usePaymentStore();
  return (orderId: Id) => isPaid(KIND, orderId);
};

const payFromWallet = ({ orderId }: OrderNumbers) => balancePay({ orderId });

const statusOf = async (orderId: Id) => paymentStatus((await getParentOrderDetail({ orderId })).payStatus);

/** The platform sets the price, and a coupon may have lapsed: nobody pays more than the button says. */
async function atPrice({ price, payMethod }: Purchase, order: OrderNumbers | false) {
  if (order === false || !order?.orderId || payMethod === payBy.transfer) return order;
  const { payAmount } = await getParentOrderDetail({ orderId: order.orderId });
  return payAmount > price ? fail(new RequestError('价格已变化，请确认后再支付')) : order;
}
