import { useConfirm } from '#/components/navigation/useConfirm';
import { type Course, useAction } from '#/components/requests/useAction';
import { useAnswers } from '#/components/requests/useAnswers';
import { toast } from '#/kit';
import { LostAnswer } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { payBy } from '#/utils/codeTables';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { type Consent, openConsent, orUnknown, UNKNOWN } from './consent';
import { type CashierOptions, DOUBT, useCashier } from './useCashier';
import { useOrders } from './useOrders';

type Options = CashierOptions & {
  /** What an order costs, in fen, where the platform sets that: nobody pays more than was read. */
  amountOf?: (orderId: Id) => Promise<number>;
  /** What is said meanwhile. */
  busy?: string;
  /** What follows an offline transfer, where one can be chosen: its order is made, and waits for whoever finds the money. */
  transfer?: Omit<Course<OrderNumbers>, 'creates'>;
};

/** What differs from page to page that sells one kind. */
export type Outcome = Pick<Options, 'onPaid' | 'onUnpaid' | 'transfer'>;

/**
 * What those who get it have already, in words to be followed by "仍要支付吗？"; nothing where the user has read that, or renews
 * in time. It compares with what stood on the page, not with what was fetched last, and fails where it can't be bought any more.
 */
export type News = () => Promise<string | undefined>;

/** For what one may buy any number of. */
export const noNews: News = async () => undefined;

/** Two with equal `contents`, `price` and `payMethod` are one purchase. */
export type Purchase = {
  contents: object;
  /** In fen, as the user has read it. */
  price: number;
  /** One of `payBy`. */
  payMethod: number;
  news: News;
};

/** False: no order is made after all, and the user knows why. */
export type NewOrder = () => Promise<OrderNumbers | false>;

/** Creates the order, or is one that exists. */
export type OrderSource = OrderNumbers | NewOrder;

/** Kinds of which an order is being made: another page that sells the same doesn't see it yet. */
const ordering = new Set<string>();

/** Stands for a transfer whose answer was lost, also where the page is opened anew. */
const transferOf = (kind: string) => (transfers[kind] ??= {});
const transfers: Record<string, object> = {};

/**
 * Sells something: makes an order, or takes one that waits, and has it paid. Whichever page does, nobody pays twice:
 *
 * - One purchase is one order, also after the app was closed, and nothing else of the kind is sold while an earlier order may
 *   have been paid without anybody knowing.
 * - What others have bought meanwhile, or the user on another phone, is said and asked first: the `news` of the purchase.
 */
export function usePayment({ amountOf, busy = '支付中...', transfer, ...options }: Options) {
  const { kind } = options;
  const { isPaid } = usePaymentStore();
  const answers = useAnswers();
  const cashier = useCashier(options);
  const orders = useOrders(kind, cashier);
  const ask = useConfirm();

  /** False: it isn't paid, and the user knows why or is to be asked. What is paid by transfer is only looked at. */
  const attempt = async (purchase: Purchase, source: OrderSource, consent: Consent) => {
    const known = await orders.find(purchase, source, consent);
    if (known === false) return false;
    if (!consent.covers(await cashier.arrival())) return false;
    if (!consent.covers(await purchase.news().catch(orUnknown))) return false;
    if (isTransfer(purchase, source)) return true;

    const order = known ?? (typeof source === 'function' && (await orders.make(source, purchase)));
    if (!order) return false;
    const price = (await amountOf?.(order.orderId).catch(orUnknown)) ?? purchase.price;
    if (!consent.covers(priceNews(price, purchase.price))) return false;
    await cashier.take(order, purchase.payMethod);
    return true;
  };

  /** One attempt at a time, whichever page makes it. */
  const attemptAlone = async (purchase: Purchase, source: OrderSource, consent: Consent) => {
    if (ordering.has(kind)) {
      toast.middle(DOUBT);
      return false;
    }
    ordering.add(kind);
    toast.loading(isTransfer(purchase, source) ? '提交中...' : busy);
    let isLost = false;
    try {
      return await attempt(purchase, source, consent);
    } catch (error) {
      isLost = error instanceof LostAnswer;
      throw error;
    } finally {
      ordering.delete(kind);
      toast.endLoading();
      if (isLost) toast.middle('支付失败'); // an order without an answer costs nothing
    }
  };
  // An order that is made changes nothing on show: what comes of it does.
  const paying = useAction(attemptAlone, { mends: () => {} });
  const transferring = useAction((create: NewOrder) => create(), {
    ...transfer,
    creates: transferOf(kind),
  });

  return {
    /** Returns whether it has been begun: what comes of it is told by `onPaid` and `onUnpaid`. */
    async pay(purchase: Purchase, source: OrderSource) {
      const consent = openConsent((words) => {
        void answers.readAgain(); // the page says so, too
        toast.hide(); // why something couldn't be found out would lie over the question
        return ask({ title: '提示', content: `${words}\n仍要支付吗？`, confirmText: '继续支付' });
      });
      // After each answer all is looked at again: others may have bought while the question was open.
      let isBegun: boolean | undefined;
      do isBegun = await paying.run(purchase, source, consent);
      while (!isBegun && (await consent.widens()));
      return isBegun && isTransfer(purchase, source) ? transferring.run(source) : isBegun;
    },
    isBusy: paying.isBusy || transferring.isBusy,
    /** Whether the host has taken the money for an order, which the platform may not know yet. */
    isJustPaid: (orderId: Id) => isPaid(kind, orderId),
  };
}

/** What an order costs, in words, unless that is what the user has read. */
function priceNews(price: number | typeof UNKNOWN, read: number) {
  if (price === UNKNOWN) return '暂时无法确认订单金额';
  return price > read ? `订单金额为${convertPriceFromCentToYuan(price)}元` : undefined;
}

/** An order that waits for its transfer has been made already. */
const isTransfer = ({ payMethod }: Purchase, source: OrderSource): source is NewOrder =>
  payMethod === payBy.transfer && typeof source === 'function';
