import type { Id } from '#/services/serviceAddresses';
import { PAY_WINDOW } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import { persistedStore } from './persistedStore';

export type OrderNumbers = { orderId: Id; orderNo: string };

/** What is sold. All pages that sell the same thing use the same kind. */
export type Kind = 'parent' | 'schoolPackage' | 'devices' | 'topUp';

/** What is known of the payment of an order. `paymentSteps` says which event leads from one state to another. */
export type PaymentState =
  /** Nobody is taking the money. */
  | 'unpaid'
  /** The host or the wallet is taking the money. */
  | 'atCashier'
  /** The user has come back from another app, where they may have paid. The cashier may still be open. */
  | 'returned'
  /** The user has left the cashier, and nobody has said how the payment ended. The money may arrive at any moment, or much later. */
  | 'inDoubt'
  /** The order is paid. Perhaps the platform doesn't know that yet; the pages don't show it yet. */
  | 'arriving'
  /** The platform knows of the payment, and so do the pages. */
  | 'arrived'
  /** The user has transferred the money. Somebody has to review that before the order counts as paid. */
  | 'transferred';

/** An order, and what is known of its payment. */
export type Payment = OrderNumbers & {
  kind: Kind;
  /** The fingerprint of what is bought and for whom, so that the phone's next user can't read it. */
  things: string;
  /** The fingerprint of `things`, the price and the payment method. */
  purchase: string;
  /** When the order was made, in ms. */
  orderedAt: number;
  state: PaymentState;
  /** When the payment got into this state, in ms. */
  since: number;
  /** How many attempts may have paid the order: all except those that the host or the wallet has called unpaid. */
  attempts: number;
  /** The page that sold the things has reacted to the payment. */
  isPageTold?: boolean;
};

type Payments = {
  /** The latest order first. */
  payments: Payment[];
  /** The payments of one kind, also in a callback from an earlier render. */
  paymentsOf(kind: Kind): Payment[];
  /** Adds a payment, or replaces the one of the same order. */
  setPayment(payment: Payment): Promise<boolean>;
  /** Whether an order is paid, although the pages don't show it yet. */
  isArriving(kind: Kind, orderId: Id): boolean;
};

/** How long a payment is remembered, in ms. After that the same can be bought again, such as a card for the next month. */
const MEMORY = 7 * 24 * 60 * 60 * 1000;

/** The absolute value, because the clock of the phone may have been corrected since. */
const isRecent = ({ since }: Payment) => Math.abs(platformTime() - since) <= MEMORY;

export const isSameOrder = (one: { orderId: Id }, other: { orderId: Id }) =>
  String(one.orderId) === String(other.orderId);

const isSame = (one: Payment, other: Payment) => one.kind === other.kind && isSameOrder(one, other);

/** Whether a time lies so far back that an order of that time can't be paid any more. */
export const isExpired = (time: number, now: number) => now - time > PAY_WINDOW * 1000;

/**
 * Whether an order can be forgotten when a later one is for the same things: its payment has arrived, or it is unpaid and has
 * expired. Before that, the money may still arrive, although the host has called the order unpaid.
 */
const isSettled = ({ kind, things, state, orderedAt }: Payment, later: Payment) =>
  kind === later.kind &&
  things === later.things &&
  (state === 'arrived' || (state === 'unpaid' && isExpired(orderedAt, later.orderedAt)));

/** The orders of the last week, and their payments. Stored on the device, so that nothing is sold twice if the app is closed. */
export const usePaymentStore = persistedStore<Payments>(
  'app-paymentStore',
  (keep, get) => ({
    payments: [],
    paymentsOf: (kind) => get().payments.filter((one) => one.kind === kind && isRecent(one)),
    setPayment: (payment) =>
      keep(({ payments }) => {
        const isNew = !payments.some((one) => isSame(one, payment));
        return isNew
          ? { payments: [payment, ...payments.filter((one) => isRecent(one) && !isSettled(one, payment))] }
          : { payments: payments.map((one) => (isSame(one, payment) ? payment : one)) };
      }),
    isArriving: (kind, orderId) =>
      get()
        .paymentsOf(kind)
        .some((one) => one.state === 'arriving' && isSameOrder(one, { orderId })),
  }),
  // After a restart, the host no longer answers what it was asked before.
  ({ payments = [] }) => ({
    payments: payments.map((one) => (one.state === 'atCashier' ? { ...one, state: 'returned' } : one)),
  }),
);
