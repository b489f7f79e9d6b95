import { unreadable } from '#/services/requestClient';
import { MEMORY, type OpenPayment, type PaymentAttempt } from '#/store/usePaymentStore';
import { PAY_WINDOW } from '#/utils/dates';
import { UNKNOWN } from './consent';

/** The status of an order on the platform. A closed order has been cancelled, or has expired: it can't be paid any more. */
export type PaymentStatus = 'unpaid' | 'paid' | 'refunded' | 'closed';

/** Converts the status code of an order. */
export function paymentStatus(code: number | undefined): PaymentStatus {
  if (code == null) throw unreadable(); // an order without a status may have been paid
  return (['unpaid', 'paid', 'refunded'] as const)[code] ?? 'closed';
}

const PAID = 1;
const REFUNDED = 2;

/**
 * The status code to show for an order. The host may report a payment long before the platform knows of it: until then
 * (`isArriving`), the platform calls the order unpaid, or expired.
 */
export const shownStatus = (code: number, isArriving: boolean) => (isArriving && code !== REFUNDED ? PAID : code);

/** How long a payment that nobody has confirmed may take to reach the platform, in ms. */
export const ARRIVAL = 5000;

/** Whether the user may be at the cashier with this order now: the payment has begun, and the time for it isn't over. */
export const mayBeAtCashier = ({ askedAt }: Pick<OpenPayment, 'askedAt'>, now: number) =>
  askedAt !== undefined && now - askedAt <= PAY_WINDOW * 1000;

/** How an earlier order relates to what the user wants to buy now. */
type Relation = {
  /** The user has chosen to pay the earlier order, or it is for the same purchase and can still be paid. */
  isReusable: boolean;
  /** The earlier order is for the same things, at any price and with any payment method. */
  isForSameThings: boolean;
  /** The user has tried to pay the earlier order on this page, perhaps a moment ago. */
  isTriedHere: boolean;
};

/**
 * What the pay button does while an earlier order is open. `status` is the status of that order on the platform, undefined if
 * the platform can't tell: then the user decides.
 *
 * - `payEarlier`: starts the payment of the earlier order, instead of creating a second one. No order can be paid twice.
 * - `payOther`: pays another order, an existing or a new one, after the questions of `attemptWarning`.
 * - `tellPaid`: the earlier order is paid. Tells the user so, or asks whether to buy the same things again.
 * - `inquire`: finds out the result of the earlier order, which may have been paid a moment ago.
 */
export function nextStep(payment: OpenPayment, status: PaymentStatus | undefined, relation: Relation, now: number) {
  const { isReusable, isForSameThings, isTriedHere } = relation;
  const { orderedAt, askedAt, doubtSince } = payment;
  if (status === 'paid') return (isForSameThings || isTriedHere) && now - orderedAt < MEMORY ? 'tellPaid' : 'payOther';
  if (isReusable && (status === 'unpaid' || status === undefined)) return 'payEarlier';
  if (status === undefined) return 'payOther';
  if (doubtSince !== undefined) return now - doubtSince < ARRIVAL ? 'inquire' : 'payOther';
  return mayBeAtCashier(payment, now) || (isTriedHere && askedAt !== undefined) ? 'inquire' : 'payOther';
}

export const ALREADY_PAID = '上一笔订单已支付';

/** How long after an attempt to pay, in ms, a payment that nobody has reported may still arrive. */
const LATE_ARRIVAL = 24 * 60 * 60 * 1000;

/**
 * What to ask before something is bought, because of an earlier attempt to pay another order. `status` is the status of that
 * order on the platform, undefined if the platform can't tell.
 */
export function attemptWarning(
  { askedAt, paidAt, transferFor }: Pick<PaymentAttempt, 'askedAt' | 'paidAt' | 'transferFor'>,
  status: PaymentStatus | undefined,
  now: number,
) {
  if (status === undefined) return UNKNOWN;
  if (transferFor !== undefined) return status === 'unpaid' ? '上一笔转账尚未审核' : undefined;
  const isUnpaid = status === 'unpaid' || status === 'closed';
  if (paidAt !== undefined) return isUnpaid ? '上一笔订单已支付，尚未到账' : undefined;
  if (status === 'paid') return ALREADY_PAID;
  return isUnpaid && now - askedAt < LATE_ARRIVAL ? '上一笔订单的支付结果尚未确认' : undefined;
}
