import { balancePay, getParentOrderDetail } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { paymentStatus } from './nextStep';
import { type Outcome, usePayment } from './usePayment';

const KIND = 'parent';

/**
 * `usePayment` for what parents buy: the membership and the video service, alone or together. What staff have opened for
 * them may be paid from the school's wallet.
 */
export const useParentPayment = (outcome: Outcome) =>
  usePayment({ kind: KIND, statusOf, amountOf, payFromWallet, ...outcome });

/** Whether an order of theirs has just been paid, which the platform may not know yet. */
export const useIsJustPaid = () => {
  const { isPaid } = usePaymentStore();
  return (orderId: Id) => isPaid(KIND, orderId);
};

const statusOf = async (orderId: Id) => paymentStatus((await getParentOrderDetail({ orderId })).payStatus);

/** A coupon may have lapsed. */
const amountOf = async (orderId: Id) => (await getParentOrderDetail({ orderId })).payAmount;

const payFromWallet = ({ orderId }: OrderNumbers) => balancePay({ orderId });
