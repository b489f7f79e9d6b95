import { balancePay, getParentOrderDetail } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import type { OrderNumbers } from '#/store/usePaymentStore';
import { paymentStatus } from './paymentStatus';
import { type PaymentOptions, usePayment } from './usePayment';

/**
 * `usePayment` for what parents buy: the membership and the video service, alone or together. If staff order these for parents,
 * they can pay from the school's wallet.
 */
export const useParentPayment = (outcome: PaymentOptions) =>
  usePayment({ kind: 'parent', statusOf, amountOf, payFromWallet, ...outcome });

const statusOf = async (orderId: Id) => paymentStatus((await getParentOrderDetail({ orderId })).payStatus);

/** The price may have changed since the order was created, because a coupon has expired. */
const amountOf = async (orderId: Id) => (await getParentOrderDetail({ orderId })).payAmount;

const payFromWallet = ({ orderId }: OrderNumbers) => balancePay({ orderId });
