import { unreadable } from '#/services/requestClient';
import type { OpenPayment } from '#/store/usePaymentStore';
import { PAY_WINDOW } from '#/utils/dates';
import { COVERED_AFTER } from '#/utils/openOnce';

/** How the platform calls an order; nobody can pay one that is closed. */
export type PaymentStatus = 'unpaid' | 'paid' | 'closed';

/** Of the codes that orders have: 0 to be paid, 1 paid; the others are refunded, cancelled or expired. */
export function paymentStatus(code: number | undefined): PaymentStatus {
  if (code == null) throw unreadable(); // an order of which nothing is known may have been paid
  return (['unpaid', 'paid'] as const)[code] ?? 'closed';
}

/** How long a payment of which nobody has heard may take to reach the platform, in ms. */
export const ARRIVAL = 5000;
/** How long a payment is remembered, in ms: after that the same is bought anew, as a month's card that is due again. */
export const MEMORY = 7 * 24 * 60 * 60 * 1000;

/** Whether nobody can be paying it any more. */
export const isAtRest = ({ askedAt }: OpenPayment, now: number) =>
  askedAt === undefined || now - askedAt > PAY_WINDOW * 1000;

/** Whether the host's cashier is only about to appear. */
export const isOpening = ({ askedAt = 0, doubtSince }: OpenPayment, now: number) =>
  doubtSince === undefined && Math.abs(now - askedAt) < COVERED_AFTER;

/** How an earlier order is to what is wanted now. */
type Likeness = {
  /** What is wanted can be paid by it. */
  isSame: boolean;
  /** It is about the same things, whatever they cost and however they are paid, or `isAwaited`. */
  isConcerned: boolean;
  /** The page still waits to hear of it: its user may have come back from paying a moment ago. */
  isAwaited: boolean;
};

/**
 * What a press on the pay button does where an earlier order is open: `status` is how the platform calls that. The same
 * purchase pays the same order; another one waits until the first can't be paid any more without anybody knowing. Where that
 * is all but sure, who buys the same in another way is asked: they would pay twice once the platform has heard of the first.
 */
export function nextStep(payment: OpenPayment, status: PaymentStatus, likeness: Likeness, now: number) {
  const { isSame, isConcerned, isAwaited } = likeness;
  const { orderedAt, askedAt, doubtSince } = payment;
  if (status === 'paid') return isConcerned && now - orderedAt < MEMORY ? 'isPaid' : 'order';
  if (status === 'unpaid' && isSame) return 'payAgain';
  const isUntold = payment.isUntold || doubtSince !== undefined;
  const next = status === 'unpaid' && isUntold && isConcerned ? 'ask' : 'order';
  if (doubtSince !== undefined) return now - doubtSince < ARRIVAL ? 'inquire' : next;
  return isAtRest(payment, now) && !(isAwaited && askedAt !== undefined) ? next : 'inquire';
}
