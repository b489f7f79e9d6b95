import type { Id } from '#/services/serviceAddresses';
import { platformTime } from '#/utils/platformTime';
import { persistedStore } from './persistedStore';

export type OrderNumbers = { orderId: Id; orderNo: string };

/** What is sold. All pages that sell the same thing use the same kind. */
export type Kind = 'parent' | 'schoolPackage' | 'devices' | 'topUp';

/** An order that isn't known to be paid, with the last attempt to pay it. */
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
};

/** An attempt to pay an order. */
export type PaymentAttempt = {
  kind: Kind;
  orderId: Id;
  /** The number by which the order was to be paid: a joint order has two. Missing for a transfer. */
  orderNo?: string;
  /** When the host or the wallet was asked to take the money, in ms. */
  askedAt: number;
  /** When the host or the wallet reported that the order is paid, in ms. Missing if they have reported nothing. */
  paidAt?: number;
  /** Whether the platform knows of the payment. */
  hasArrived?: boolean;
  /** Only for an offline transfer, which somebody has to review before the order counts as paid: the order's `things`. */
  transferFor?: string;
};

type PaymentState = {
  /** For each kind, the last order that isn't known to be paid. */
  open: Record<string, OpenPayment | undefined>;
  /** Returns the current `open[kind]`, also in a callback from an earlier render. */
  openOf(kind: Kind): OpenPayment | undefined;
  setOpen(kind: Kind, payment: OpenPayment | undefined): Promise<boolean>;
  /** The attempts of the last week, except those that have certainly failed: the platform may still learn of a payment. */
  attempts: PaymentAttempt[];
  addAttempt(attempt: PaymentAttempt): Promise<boolean>;
  /** For an attempt that has certainly failed. It stays if the platform knows that it has paid: the host may be wrong. */
  removeAttempt(attempt: PaymentAttempt): Promise<boolean>;
  /** Changes all attempts to pay an order. */
  updateAttempts(kind: Kind, orderId: Id, changes: Pick<PaymentAttempt, 'paidAt' | 'hasArrived'>): Promise<boolean>;
  /** The attempts to pay an order, except those that have certainly failed. */
  attemptsFor(kind: Kind, orderId: Id): PaymentAttempt[];
  /** The attempts of which the platform may still learn. */
  unconfirmedAttempts(kind: Kind): PaymentAttempt[];
  /** Whether the host or the wallet has reported that an order is paid, and the platform isn't known to have learned of it. */
  isArriving(kind: Kind, orderId: Id): boolean;
};

/** How long a payment is remembered, in ms. After that the same can be bought again, such as a card for the next month. */
export const MEMORY = 7 * 24 * 60 * 60 * 1000;

/** The absolute value, because the clock of the phone may have been corrected since. */
const isRecent = ({ askedAt }: PaymentAttempt) => Math.abs(platformTime() - askedAt) <= MEMORY;

const isFor = (attempt: PaymentAttempt, kind: Kind, orderId: Id) =>
  attempt.kind === kind && String(attempt.orderId) === String(orderId);

/** Orders and their payments. Stored on the device, so that nothing is sold twice if the app is closed meanwhile. */
export const usePaymentStore = persistedStore<PaymentState>('app-paymentStore', (keep, get) => ({
  open: {},
  openOf: (kind) => get().open[kind],
  setOpen: (kind, payment) => keep(({ open }) => ({ open: { ...open, [kind]: payment } })),
  attempts: [],
  addAttempt: (attempt) => keep(({ attempts }) => ({ attempts: [attempt, ...attempts.filter(isRecent)] })),
  removeAttempt: ({ kind, orderId, askedAt }) =>
    keep(({ attempts }) => {
      // Only one of them: attempts on two pages can have the same time, because the platform tells its time to the second.
      const place = attempts.findIndex(
        (one) => isFor(one, kind, orderId) && one.askedAt === askedAt && !one.hasArrived,
      );
      return { attempts: attempts.filter((_, index) => index !== place) };
    }),
  updateAttempts: (kind, orderId, changes) =>
    keep(({ attempts }) => ({
      attempts: attempts.map((one) => (isFor(one, kind, orderId) ? { ...one, ...changes } : one)),
    })),
  attemptsFor: (kind, orderId) => get().attempts.filter((one) => isFor(one, kind, orderId)),
  unconfirmedAttempts: (kind) => get().attempts.filter((one) => one.kind === kind && !one.hasArrived && isRecent(one)),
  isArriving: (kind, orderId) =>
    get()
      .unconfirmedAttempts(kind)
      .some((one) => isFor(one, kind, orderId) && one.paidAt !== undefined),
}));
