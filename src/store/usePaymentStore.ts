import type { Id } from '#/services/serviceAddresses';
import { keptStore } from './keptStore';

export type OrderNumbers = { orderId: Id; orderNo: string };

/** What is sold: one word for all pages that sell it. */
export type Kind = 'parent' | 'schoolPackage' | 'devices' | 'topUp';

/** An order that was to be paid, and of which nobody has said that it is. */
export type OpenPayment = OrderNumbers & {
  /** The fingerprint of what was bought, and for whom: the phone's next user learns nothing. */
  things: string;
  /** That of the same with its price and how it is paid. */
  purchase: string;
  /** When it was made, in ms. */
  orderedAt: number;
  /** Since when somebody may be taking the money, in ms; missing while it is sure that nobody has. */
  askedAt?: number;
  /** Since when that somebody has owed an answer, in ms. */
  doubtSince?: number;
  /** Nobody has ever told what came of it: the platform may still hear that it is paid. */
  isUntold?: boolean;
};

/** An order that the host has called paid; `paidAt` is in ms. */
export type ArrivingPayment = OrderNumbers & { paidAt: number };

type PaymentState = {
  /** One for each kind of thing that is sold. */
  open: Record<string, OpenPayment | undefined>;
  /** As it stands now, whenever it is asked. */
  openOf(kind: Kind): OpenPayment | undefined;
  setOpen(kind: Kind, payment: OpenPayment | undefined): Promise<boolean>;
  /** The last orders that have been paid: the platform may hear of it later than the host. */
  paid: string[];
  isPaid(kind: Kind, orderId: Id): boolean;
  addPaid(kind: Kind, orderId: Id): Promise<boolean>;
  /** What has been paid, by its kind and order, until the platform has heard of it. */
  arriving: Record<string, ArrivingPayment | undefined>;
  arrivingOf(kind: Kind): ArrivingPayment[];
  setArriving(kind: Kind, orderId: Id, payment: ArrivingPayment | undefined): Promise<boolean>;
};

/** As many as may be paid before the platform has heard of the first. */
const KEPT = 10;
const nameOf = (kind: Kind, orderId: Id) => `${kind} ${orderId}`;

/** What is still to be paid, kept on the device: an app that is closed meanwhile must not sell it twice. */
export const usePaymentStore = keptStore<PaymentState>('app-paymentStore', (keep, get) => ({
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
