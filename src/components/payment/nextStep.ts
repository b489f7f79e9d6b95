import { unreadable } from '#/services/requestClient';
import type { OpenPayment } from '#/store/usePaymentStore';
import { PAY_WINDOW } from '#/utils/dates';
import { OPENING_TIME } from '#/utils/openOnce';

/** The status of an order on the platform. A closed order can't be paid any more. */
export type PaymentStatus = 'unpaid' | 'paid' | 'closed';

/** Converts the status code of an order: 0 is unpaid, 1 is paid, all others are refunded, cancelled or expired. */
export function paymentStatus(code: number | undefined): PaymentStatus {
  if (code == null) throw unreadable(); // an order without a status may have been paid
  return (['unpaid', 'paid'] as const)[code] ?? 'closed';
}

/** How long a payment that nobody has confirmed may take to reach the platform, in ms. */
export const ARRIVAL = 5000;
/** How long a payment is remembered, in ms. After that the same can be bought again, such as a card for the next month. */
export const MEMORY = 7 * 24 * 60 * 60 * 1000;

/** Whether nobody can be paying the order now: the payment hasn't begun, or the time for it is over. */
export const isAtRest = ({ askedAt }: OpenPayment, now: number) =>
  askedAt === undefined || now - askedAt > PAY_WINDOW * 1000;

/** Whether the host's cashier may still be about to open. */
export const isOpening = ({ askedAt = 0, doubtSince }: OpenPayment, now: number) =>
  doubtSince === undefined && Math.abs(now - askedAt) < OPENING_TIME;

/** How an earlier order relates to what the user wants to buy now. */
type Likeness = {
  /** The earlier order can be used to pay for it. */
  isSame: boolean;
  /** The earlier order is for the same things, at any price and with any payment method; or it `isAwaited`. */
  isConcerned: boolean;
  /** The page is still waiting for the result of the earlier order: the user may have paid it a moment ago. */
  isAwaited: boolean;
};

/**
 * What the pay button does while an earlier order is open, whose status on the platform is `status`. The same purchase pays the
 * same order. Another one waits as long as the earlier order may be paid without anybody knowing. If that has become unlikely,
 * but isn't excluded, the user is asked before buying the same things in another way: they might pay twice.
 */
export function nextStep(payment: OpenPayment, status: PaymentStatus, likeness: Likeness, now: number) {
  const { isSame, isConcerned, isAwaited } = likeness;
  const { orderedAt, askedAt, doubtSince } = payment;
  const isRemembered = isConcerned && now - orderedAt < MEMORY;
  if (status === 'paid') return isRemembered ? 'isPaid' : 'order';
  if (status === 'unpaid' && isSame) return 'payAgain';
  const isUntold = payment.isUntold || doubtSince !== undefined;
  const next = status === 'unpaid' && isUntold && isRemembered ? 'ask' : 'order';
  if (doubtSince !== undefined) return now - doubtSince < ARRIVAL ? 'inquire' : next;
  return isAtRest(payment, now) && !(isAwaited && askedAt !== undefined) ? next : 'inquire';
}
