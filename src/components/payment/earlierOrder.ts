import { isExpired, isSameOrder, type Payment, type PaymentState } from '#/store/usePaymentStore';
import { UNKNOWN } from './consent';
import type { PaymentStatus } from './paymentStatus';
import { ARRIVAL, isOpen, isPaid, isPending } from './paymentSteps';

const ALREADY_PAID = '上一笔订单已支付';
const NOT_ARRIVED = '上一笔订单已支付，尚未到账';
const UNREVIEWED = '上一笔转账尚未审核';
export const UNREPORTED = '上一笔订单的支付结果尚未确认';

/** The status of an order on the platform. `UNKNOWN`: the platform can't tell it. */
type Status = PaymentStatus | typeof UNKNOWN;

/** For a payment of which nobody has said how it ended. */
const unreported = { unpaid: UNREPORTED, closed: UNREPORTED, paid: ALREADY_PAID, [UNKNOWN]: UNKNOWN };

/**
 * What the user is asked about an earlier order, by the state of its payment and the status of the order on the platform. Where
 * the table has no entry, nothing is asked.
 */
const questions: Record<PaymentState, { [Key in Status]?: string }> = {
  unpaid: { paid: ALREADY_PAID }, // on another phone, or the host was wrong
  atCashier: unreported,
  returned: unreported,
  inDoubt: unreported,
  arriving: { unpaid: NOT_ARRIVED, closed: NOT_ARRIVED, paid: ALREADY_PAID, [UNKNOWN]: UNKNOWN },
  arrived: { unpaid: ALREADY_PAID, closed: ALREADY_PAID, paid: ALREADY_PAID, [UNKNOWN]: UNKNOWN },
  transferred: { unpaid: UNREVIEWED, [UNKNOWN]: UNKNOWN },
};

/** How long after an attempt to pay, in ms, a payment that nobody has reported may still arrive. */
const LATE_ARRIVAL = 24 * 60 * 60 * 1000;

/** Whether an earlier order can be paid in place of a new one. */
export const canBeReused = (earlier: Payment, order: Payment) =>
  earlier.purchase === order.purchase && isOpen(earlier) && !isExpired(earlier.orderedAt, order.orderedAt);

/** Whether an earlier order has to be checked on the platform before the user pays `wanted`. */
export const mustBeChecked = (earlier: Payment, wanted: Payment) =>
  earlier.things === wanted.things || isPending(earlier);

/**
 * What the pay button does because of an earlier order, when the user wants to pay the order `wanted`:
 *
 * - `pay`: this is the wanted order, and it can be paid. Nobody can pay an order twice.
 * - `wait`: the order may have been paid a moment ago. The user has to wait for the result.
 * - `ask`: a question to the user. Undefined: nothing.
 */
export function reactionTo(earlier: Payment, status: Status, wanted: Payment, now: number) {
  const { state, things, isPageTold } = earlier;
  const isPayable = isOpen(earlier) && isSameOrder(earlier, wanted);
  if (isPayable && (status === 'unpaid' || status === UNKNOWN)) return 'pay';
  const ask = questions[state][status];
  if (ask === UNREPORTED) {
    const age = Math.abs(now - earlier.since); // the clock of the phone may have been corrected since
    if (state === 'inDoubt' ? age < ARRIVAL : !isExpired(0, age)) return 'wait';
    return age < LATE_ARRIVAL ? { ask } : undefined;
  }
  // The pages show what is paid. Only a page that hasn't reacted to the payment still asks, before it sells the same again.
  const isKnown = isPaid(earlier) && ask === ALREADY_PAID && (isPageTold || things !== wanted.things);
  return ask && !isKnown ? { ask } : undefined;
}
