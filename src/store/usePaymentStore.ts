import type { Id } from '#/services/serviceAddresses';
import { persistedStore } from './persistedStore';

export type OrderNumbers = { orderId: Id; orderNo: string };

/** What is sold. All pages that sell the same thing use the same kind. */
export type Kind = 'parent' | 'schoolPackage' | 'devices' | 'topUp';

/** An order that isn't known to be paid. */
export type OpenPayment = OrderNumbers & {
  /** The fingerprint of what was bought and for whom, so that the phone's next user can't read it. */
  things: string;
  /** The fingerprint of `things`, the price and the payment method. */
  purchase: string;
  /** When the order was made, in ms. */
  orderedAt: number;
  /** When the host or the wallet was asked to take the money, in ms. Missing while certainly nobody is taking it. */
  askedAt?: number;
  /** Since when the host or the wallet should have reported the result, in ms. */
  doubtSince?: number;
  /** The result was never reported: the platform may still learn that the order has been paid. */
  isUntold?: boolean;
};

/** An order that has been paid, which the platform may not know yet. `paidAt` is in ms. */
export type ArrivingPayment = OrderNumbers & { paidAt: number };

type PaymentState = {
  /** For each kind, the last order that isn't known to be paid. */
  open: Record<string, OpenPayment | undefined>;
  /** Returns the current `open[kind]`, also in a callback from an earlier render. */
  openOf(kind: Kind): OpenPayment | undefined;
  setOpen(kind: Kind, payment: OpenPayment | undefined): Promise<boolean>;
  /** The last orders that have been paid. The platform may learn of a payment later than the host. */
  paid: string[];
  isPaid(kind: Kind, orderId: Id): boolean;
  addPaid(kind: Kind, orderId: Id): Promise<boolean>;
  /** Payments that the platform doesn't know of yet, by kind and order. */
  arriving: Record<string, ArrivingPayment | undefined>;
  arrivingOf(kind: Kind): ArrivingPayment[];
  setArriving(kind: Kind, orderId: Id, payment: ArrivingPayment | undefined): Promise<boolean>;
};

/** The length of `paid`: more orders than a user can pay before the platform knows of the first. */
const KEPT = 10;
const nameOf = (kind: Kind, orderId: Id) => `${kind} ${orderId}`;

/** Orders and their payments. Stored on the device, so that nothing is sold twice if the app is closed meanwhile. */
export const usePaymentStore = persistedStore<PaymentState>('app-paymentStore', (keep, get) => ({
  open: {},
  openOf: (kind) => get().open[kind],
  setOpen: (kind, payment) => keep(({ open }) => ({ open: { ...open, [kind]: payment } })),
  paid: [],
  isPaid: (kind, orderId) => get().paid.includes(nameOf(kind, orderId)),
  addPaid: (kind, orderId) => keep(({ paid }) => ({ paid: [nameOf(kind, orderId), ...paid].slice(0, KEPT) })),
  arriving: {},
  arrivingOf: (kind) =>
    Object.entries(get().arriving).flatMap(([name, payment]) =>
      payment && name.startsWith(nameOf(kind, '')) ? payment : [],
    ),
  setArriving: (kind, orderId, payment) =>
    keep(({ arriving }) => ({ arriving: { ...arriving, [nameOf(kind, orderId)]: payment } })),
}));
