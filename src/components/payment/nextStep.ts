import { RequestError } from '#/services/requestClient';
import type { OpenPayment } from '#/store/usePaymentStore';

/** How the platform calls an order; nobody can pay one that is closed. */
export type PaymentStatus = 'unpaid' | 'paid' | 'closed';

/** Of the codes that orders have: 0 to be paid, 1 paid; the others are refunded, cancelled or expired. */
export function paymentStatus(code: number | undefined): PaymentStatus {
  if (code == null) throw new RequestError(); // an order of which nothing is known may have been paid
  return (['unpaid', 'paid'] as const)[code] ?? 'closed';
}

/** How long a payment of which nobody has heard may take to reach the platform, in ms. */
export const ARRIVAL = 5000;

/**
 * What a press on the pay button does where an earlier order is open: `status` is how the platform calls that. The same
 * purchase pays the same order; another one waits until the first can't be paid any more without anybody knowing.
 */
export function nextStep({ askedAt, doubtSince }: OpenPayment, status: PaymentStatus, isSame: boolean, now: number) {
  if (status === 'paid') return 'isPaid';
  if (status === 'unpaid' && isSame) return 'payAgain';
  if (askedAt === undefined) return 'order';
  if (doubtSince === undefined) return 'inquire';
  return now - doubtSince < ARRIVAL ? 'wait' : 'order';
}
