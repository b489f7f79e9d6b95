import { useRef } from 'react';
import { useConfirm } from '#/components/navigation/useConfirm';
import { type ActionOptions, useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { toast } from '#/kit';
import { LostAnswer } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { type Kind, type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { type Consent, createConsent, orUnknown, UNKNOWN } from './consent';
import { UNREPORTED } from './earlierOrder';
import type { PaymentStatus } from './paymentStatus';
import { useCashier } from './useCashier';
import { isTransfer, useOrders } from './useOrders';
import { IN_DOUBT } from './usePaymentTracker';

export type Options = {
  kind: Kind;
  /** Asks the platform for the status of an order. */
  statusOf: (orderId: Id) => Promise<PaymentStatus>;
  /** The price of an order, in fen, if the platform sets it: the user is asked before paying more than was shown. */
  amountOf?: (orderId: Id) => Promise<number>;
  /** Pays from the school's wallet, where that can be chosen. */
  payFromWallet?: (order: OrderNumbers) => Promise<unknown>;
  /** Called when the order has been paid. The page needn't reload anything: all visible data reloads by itself. */
  onPaid: (order: OrderNumbers) => void;
  /** Called when the host or the wallet has reported that the order isn't paid. */
  onUnpaid?: (order: OrderNumbers) => void;
  /** What happens after an offline transfer, if the page offers one. Its order counts as paid once somebody has reviewed it. */
  transfer?: Omit<ActionOptions<OrderNumbers>, 'creates'>;
  /** The text of the loading toast. */
  busy?: string;
};

/** The options that differ between the pages that sell one kind. */
export type PaymentOptions = Pick<Options, 'onPaid' | 'onUnpaid' | 'transfer'>;

/**
 * Returns what the recipients have already, as a warning above "仍要支付吗？". Undefined if the page has shown that, or if it ends so
 * soon that they can renew it. Compares with what the page has shown, not with the data loaded last. Throws if the purchase
 * isn't possible any more.
 */
export type GetWarning = () => Promise<string | undefined>;

/** For things that can be bought any number of times. */
export const noWarning: GetWarning = async () => undefined;

/** Purchases with equal `contents`, `price` and `payMethod` count as the same purchase. */
export type Purchase = {
  contents: object;
  /** In fen, as the user has read it. */
  price: number;
  /** One of `payBy`. */
  payMethod: number;
  getWarning: GetWarning;
};

/** Creates an order. False: it wasn't created, and the user knows why. */
export type NewOrder = () => Promise<OrderNumbers | false>;

/** An existing order, or the function that creates one. */
export type OrderSource = OrderNumbers | NewOrder;

/** The kinds for which a page is starting a payment right now. Other pages have to wait: they don't know of the new order yet. */
const starting = new Set<string>();

/**
 * Sells something: creates an order, or takes an existing one, and has it paid. Nobody pays for the same thing twice without
 * having been asked, on whichever page, and even if the app was closed in between. What happens after a press:
 *
 * 1. `useOrders` looks at the earlier orders of this kind. `reactionTo` says what follows from each: it is paid in place of a
 *    new one, the user has to wait for its result, or is asked about it.
 * 2. The user is asked about what others, or the same user on another phone, have bought meanwhile (`GetWarning`).
 * 3. `useCashier` lets the host or the wallet take the money, and tells the page the result.
 *
 * `usePaymentStore` has one record for each order, for all pages. `paymentSteps` is the table of what can happen to it. As long as
 * nobody has said how a payment ended, `usePaymentTracker` asks the platform.
 */
export function usePayment({ amountOf, busy = '支付中...', transfer, ...options }: Options) {
  const { kind } = options;
  const { isArriving } = usePaymentStore();
  const answers = useAnswerCache();
  const ask = useConfirm();
  const lastWarning = useRef('');
  // Once the earlier order is known to be paid, the question about it is out of date.
  const cashier = useCashier(options, () => lastWarning.current.includes(UNREPORTED) && ask.close());
  const orders = useOrders(kind, cashier);

  /** Returns whether the payment has started. False: the user knows why, or is asked next. For a transfer it only checks. */
  const start = async (purchase: Purchase, source: OrderSource, consent: Consent) => {
    const existing = await orders.find(purchase, source, consent);
    if (existing === false) return false;
    if (!consent.isAccepted(await purchase.getWarning().catch(orUnknown))) return false;
    if (isTransfer(purchase, source)) return true;

    const order = existing ?? (typeof source === 'function' && (await orders.make(source, purchase)));
    if (!order) return false;
    const price = (await amountOf?.(order.orderId).catch(orUnknown)) ?? purchase.price;
    if (!consent.isAccepted(priceWarning(price, purchase.price))) return false;
    await cashier.pay(order, purchase.payMethod);
    return true;
  };

  /** Starts only one payment at a time for each kind, on all pages together. */
  const startAlone = async (purchase: Purchase, source: OrderSource, consent: Consent) => {
    if (starting.has(kind)) {
      toast.middle(IN_DOUBT);
      return false;
    }
    starting.add(kind);
    toast.loading(isTransfer(purchase, source) ? '提交中...' : busy);
    let isLost = false;
    try {
      return await start(purchase, source, consent);
    } catch (error) {
      isLost = error instanceof LostAnswer;
      throw error;
    } finally {
      starting.delete(kind);
      toast.endLoading();
      if (isLost) toast.middle('支付失败'); // the order may exist, but no money has been taken
    }
  };
  // An empty `updatesCache`, so that nothing reloads: a new order changes nothing that pages show, only its payment does.
  const paying = useAction(startAlone, { updatesCache: () => {} });
  const transferring = useAction(orders.makeTransferred, transfer);

  return {
    /** Returns whether the payment has started. `onPaid` and `onUnpaid` report its result. */
    async pay(purchase: Purchase, source: OrderSource) {
      const consent = createConsent((warning) => {
        lastWarning.current = warning;
        void answers.reloadAll(); // so that the page shows the news, too
        toast.hide(); // the error message of a failed check would cover the question
        return ask({ title: '提示', content: `${warning}\n仍要支付吗？`, confirmText: '继续支付' });
      });
      // After each question all checks run again: others may have bought the same while it was open.
      let hasStarted: boolean | undefined;
      do hasStarted = await paying.run(purchase, source, consent);
      while (!hasStarted && (await consent.askUser()));
      return hasStarted && isTransfer(purchase, source) ? transferring.run(source, purchase) : hasStarted;
    },
    isBusy: paying.isBusy || transferring.isBusy,
    /** Whether the host or the wallet has reported that an order is paid, and the platform may not know it yet. */
    isArriving: (orderId: Id) => isArriving(kind, orderId),
  };
}

/** Returns a warning if the price of an order is unknown, or higher than the one that the user has read. */
function priceWarning(price: number | typeof UNKNOWN, shownPrice: number) {
  if (price === UNKNOWN) return '暂时无法确认订单金额';
  return price > shownPrice ? `订单金额为${convertPriceFromCentToYuan(price)}元` : undefined;
}
