import type { Id } from '#/services/serviceAddresses';
import { keptStore } from './keptStore';

export type OrderNumbers = { orderId: Id; orderNo: string };

/** An order that was to be paid, and of which nobody has said that it is. */
export type OpenPayment = OrderNumbers & {
  /** What was bought, for whom, at what price and how it is paid. */
  purchase: string;
  /** Since when it may have been paid without a word, in ms; 0 once the host has said no. */
  doubtSince: number;
};

type PaymentState = {
  /** One for each kind of thing that is sold. */
  open: Record<string, OpenPayment | undefined>;
  setOpen(kind: string, payment: OpenPayment | undefined): void;
};

/** What is still to be paid, kept on the device: an app that is closed meanwhile must not sell it twice. */
export const usePaymentStore = keptStore<PaymentState>('app-paymentStore', (keep) => ({
  open: {},
  setOpen: (kind, payment) => void keep(({ open }) => ({ open: { ...open, [kind]: payment } })),
}));
