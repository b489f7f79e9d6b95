import { balancePay, getParentOrderDetail } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import type { OrderNumbers } from '#/store/usePaymentStore';
import { paymentStatus } from './nextStep';
import { type Outcome, usePayment } from './usePayment';

/**
 * `usePayment` for what parents buy: the membership and the video service, alone or together. What staff have opened for
 * them may be paid from the school's wallet.
 */
export const useParentPayment = (outcome: Outcome) =>
  usePayment({ kind: 'parent', statusOf, amountOf, payFromWallet, ...outcome });

const statusOf = async (orderId: Id) => paymentStatus((await getParentOrderDetail({ orderId })).payStatus);

/** A coupon may have lapsed. */
const amountOf = async (orderId: Id) => (await getParentOrderDetail({ orderId })).payAmount;

const payFromWallet = ({ orderId }: OrderNumbers) => balancePay({ orderId });
