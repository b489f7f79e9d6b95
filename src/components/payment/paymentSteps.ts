import type { Payment, PaymentState } from '#/store/usePaymentStore';

/** The states in which nobody has said that the order is paid. */
const open = ['unpaid', 'atCashier', 'returned', 'inDoubt'] as const;

/** What can happen to the payment of an order. In a state that isn't in `from`, an event changes nothing. */
const steps = {
  /** The user presses the pay button, and the host or the wallet is asked to take the money. */
  pay: { from: open, to: 'atCashier' },
  /** The host or the wallet says that the order is paid. */
  reportPaid: { from: open, to: 'arriving' },
  /** The platform says that the order is paid, however late. Ignored while the user is at the cashier: the host will say so. */
  discover: { from: ['unpaid', 'returned', 'inDoubt'], to: 'arriving' },
  /** The host or the wallet says that an attempt hasn't paid the order, for example because the user has cancelled it. */
  reportUnpaid: { from: open, to: 'unpaid' },
  /** The host or the wallet fails, or calls the last attempt unpaid, although an earlier one may have paid the order. */
  fail: { from: ['atCashier', 'returned', 'inDoubt'], to: 'inDoubt' },
  /** The user comes back from another app. */
  resume: { from: ['atCashier'], to: 'returned' },
  /** The user comes back from the cashier, or wants to buy something else. */
  leave: { from: ['atCashier', 'returned'], to: 'inDoubt' },
  /** The platform knows of the payment, and all pages have reloaded since. */
  arrive: { from: ['arriving'], to: 'arrived' },
} satisfies Record<string, { from: readonly PaymentState[]; to: PaymentState }>;

export type PaymentEvent = keyof typeof steps;

/** Returns the payment after an event; undefined if the event changes nothing. */
export function applyEvent(payment: Payment, event: PaymentEvent, now: number): Payment | undefined {
  const { from, to }: { from: readonly PaymentState[]; to: PaymentState } = steps[event];
  if (!from.includes(payment.state)) return undefined;
  const attempts = payment.attempts + (event === 'pay' ? 1 : event === 'reportUnpaid' ? -1 : 0);
  if (event === 'reportUnpaid' && attempts > 0) return { ...payment, attempts }; // another attempt may have paid the order
  return { ...payment, attempts, state: to, since: now };
}

export const isOpen = ({ state }: Payment) => open.some((one) => one === state);

export const isPaid = ({ state }: Payment) => state === 'arriving' || state === 'arrived';

/** Whether the payment is still under way: nobody has said how it ended, or the pages don't show it yet. */
export const isPending = ({ state }: Payment) => ['atCashier', 'returned', 'inDoubt', 'arriving'].includes(state);

/** How long a payment usually takes to reach the platform, in ms. */
export const ARRIVAL = 5000;
