import type { Id } from '#/services/serviceAddresses';
import type { Kind, OpenPayment, PaymentAttempt } from './usePaymentStore';

/** What the app stored before there was a list of attempts. */
type OldPayments = {
  /** `isUntold`: the host had never reported the result. */
  open?: Record<string, (OpenPayment & { isUntold?: boolean }) | undefined>;
  /** The payments of which the platform didn't know yet. The keys are such as "topUp 12": the kind, and the order's id. */
  arriving?: Record<string, { orderId: Id; paidAt: number } | undefined>;
  attempts?: PaymentAttempt[];
};

/**
 * Makes attempts of the payments that an older version has stored, so that the user is still asked about them after an update.
 * Payments are remembered for a week: delete this file once nobody updates from such a version any more.
 */
export function readOldPayments({ open = {}, arriving = {}, attempts }: OldPayments) {
  if (attempts) return { open, attempts };
  const paid = Object.entries(arriving).flatMap(([key, payment]) =>
    payment
      ? { kind: key.split(' ')[0] as Kind, orderId: payment.orderId, askedAt: payment.paidAt, paidAt: payment.paidAt }
      : [],
  );
  const unreported = Object.entries(open).flatMap(([kind, payment]) =>
    payment && (payment.askedAt || payment.isUntold) && !arriving[`${kind} ${payment.orderId}`]
      ? { kind: kind as Kind, orderId: payment.orderId, askedAt: payment.askedAt ?? payment.orderedAt }
      : [],
  );
  return { open, attempts: [...paid, ...unreported] };
}
