import { unreadable } from '#/services/requestClient';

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
