import { isSameOrder, type Payment } from '#/store/usePaymentStore';
import { UNKNOWN } from './consent';
import type { PaymentStatus } from './paymentStatus';
import { ARRIVAL, isExpired, isOpen, isPaid } from './paymentSteps';

const ALREADY_PAID = '上一笔订单已支付';
export const UNREPORTED = '上一笔订单的支付结果尚未确认';

/** How long after an attempt to pay, in ms, a payment that nobody has reported may still arrive. */
const LATE_ARRIVAL = 24 * 60 * 60 * 1000;

/** Whether an earlier order can be paid in place of a new one. */
export const canBeReused = (earlier: Payment, order: Payment) =>
  earlier.purchase === order.purchase && isOpen(earlier) && !isExpired(earlier.orderedAt, order.orderedAt);

/** Whether an earlier order has to be checked on the platform before the user pays `wanted`. */
export const mustBeChecked = (earlier: Payment, wanted: Payment) =>
  earlier.things === wanted.things || ['atCashier', 'returned', 'inDoubt', 'arriving'].includes(earlier.state);

/**
 * What the pay button does because of an earlier order, when the user wants to pay the order `wanted`. `status` is the status of
 * the earlier order on the platform. If the platform can't tell it (`UNKNOWN`), the user decides.
 *
 * - `pay`: this is the wanted order, and it can be paid. Nobody can pay an order twice.
 * - `wait`: the order may have been paid a moment ago. The user has to wait for the result.
 * - `ask`: a question to the user. Undefined: nothing.
 */
export function reactionTo(earlier: Payment, status: PaymentStatus | typeof UNKNOWN, wanted: Payment, now: number) {
  const { state, things, isPageTold } = earlier;
  const age = Math.abs(now - earlier.since); // the clock of the phone may have been corrected since
  const isPayable = isOpen(earlier) && isSameOrder(earlier, wanted);
  if (isPayable && (status === 'unpaid' || status === UNKNOWN)) return 'pay';
  if (status === UNKNOWN) return state === 'unpaid' ? undefined : { ask: UNKNOWN };
  if (status === 'refunded') return undefined;
  if (state === 'transferred') return status === 'unpaid' ? { ask: '上一笔转账尚未审核' } : undefined;
  if (state === 'arriving' && status !== 'paid') return { ask: '上一笔订单已支付，尚未到账' };
  if (isPaid(earlier)) return things === wanted.things && !isPageTold ? { ask: ALREADY_PAID } : undefined;
  if (status === 'paid') return { ask: ALREADY_PAID };
  if (state === 'unpaid') return undefined;
  if (state === 'inDoubt' ? age < ARRIVAL : !isExpired(0, age)) return 'wait';
  return age < LATE_ARRIVAL ? { ask: UNREPORTED } : undefined;
}
