import { type Course, useAction } from '#/components/requests/useAction';
import { useAnswers } from '#/components/requests/useAnswers';
import { toast } from '#/kit';
import { fail, LostAnswer, RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { type OpenPayment, type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { userStore } from '#/store/userStore';
import { payBy } from '#/utils/codeTables';
import { getRemainTime } from '#/utils/dates';
import { fingerprint } from '#/utils/fingerprint';
import { platformTime } from '#/utils/platformTime';
import { nextStep } from './nextStep';
import { type CashierOptions, DOUBT, useCashier } from './useCashier';

type Options = CashierOptions & {
  /** What an order costs, in fen, where the platform sets that: nobody pays more than the button says. */
  priceOf?: (orderId: Id) => Promise<number>;
  /** What is said meanwhile. */
  busy?: string;
  /** What follows an offline transfer, where one can be chosen: its order is made, and waits for whoever finds the money. */
  transfer?: Omit<Course<OrderNumbers>, 'creates'>;
};

/** What differs from page to page that sells one kind. */
export type Outcome = Pick<Options, 'onPaid' | 'onUnpaid' | 'transfer'>;

/** Two with equal `contents`, `price` and `payMethod` are one purchase. */
export type Purchase = {
  contents: object;
  /** In fen. */
  price: number;
  /** One of `payBy`. */
  payMethod: number;
  /** Fails where it shouldn't be bought as it was chosen any more: others may have bought it meanwhile. */
  check?: () => Promise<unknown>;
};

/** Creates the order, or is one that exists. False: none is made after all, and the user knows why. */
export type OrderSource = OrderNumbers | (() => Promise<OrderNumbers | false>);

/** Kinds of which an order is being made: another page that sells the same doesn't see it yet. */
const ordering = new Set<string>();

/** Stands for a transfer whose answer was lost, also where the page is opened anew. */
const transferOf = (kind: string) => (transfers[kind] ??= {});
const transfers: Record<string, object> = {};

/**
 * Sells something: makes an order and has it paid. One purchase is one order, whichever page pays it, also after the app
 * was closed; and nothing else of the kind is sold while an earlier order may have been paid without anybody knowing.
 */
export function usePayment({ priceOf, busy = '支付中...', transfer, ...options }: Options) {
  const { kind } = options;
  const child = userStore((user) => user.studentId);
  const { openOf, setOpen } = usePaymentStore();
  const answers = useAnswers();
  const cashier = useCashier(options);
  const nameOf = ({ contents, price, payMethod }: Purchase) =>
    fingerprint(JSON.stringify([child, contents, price, payMethod]));

  /**
   * Looks at what was to be paid before: the order to pay now, if it is that one. False: nothing can be sold yet, and the user
   * knows why.
   */
  const earlierOrder = async (purchase: Purchase, source: OrderSource) => {
    await usePaymentStore.readBack().catch(() => {});
    const open = openOf(kind);
    if (!open) return undefined;
    const isSame =
      'orderId' in source
        ? String(source.orderId) === String(open.orderId)
        : // An order whose time has run out would fail at the cashier for ever.
          open.purchase === nameOf(purchase) && getRemainTime(open.orderedAt) > 0;
    const step = nextStep(open, await cashier.statusNow(open), isSame, platformTime());
    if (step === 'payAgain') return open;
    if (step === 'order') return undefined;
    if (step === 'isPaid') cashier.settlePaid(open);
    else if (step === 'inquire') void cashier.inquire(open);
    else toast.middle(DOUBT);
    return false;
  };

  /** The same for an order that exists: it may have been paid, or cancelled, on another phone. */
  const existingOrder = async (order: OrderNumbers, purchase: Purchase) => {
    const status = await cashier.statusNow(order);
    if (status === 'unpaid') return { ...order, purchase: nameOf(purchase), orderedAt: platformTime() };
    void answers.callBack();
    toast.middle(status === 'paid' ? '该订单已支付，请勿重复支付' : '该订单已关闭，无法支付');
    return false;
  };

  const newOrder = async (create: () => Promise<OrderNumbers | false>, purchase: Purchase) => {
    const order = await create();
    if (order === false) return false;
    if (!order?.orderId || !order.orderNo) {
      toast.middle('订单创建失败');
      return false;
    }
    const { orderId, orderNo } = order;
    const made = { orderId, orderNo, purchase: nameOf(purchase), orderedAt: platformTime() };
    await setOpen(kind, made); // whatever fails from here on, the next press pays this one
    return made;
  };

  /** The order to pay now; false where there is none, which the user has been told. */
  const orderFor = async (purchase: Purchase, source: OrderSource): Promise<OpenPayment | false> => {
    const earlier = await earlierOrder(purchase, source);
    if (earlier === false) return false;
    if (typeof source !== 'function') return earlier ?? existingOrder(source, purchase);
    await purchase.check?.();
    const order = earlier ?? (await newOrder(source, purchase));
    if (order && priceOf && (await priceOf(order.orderId)) > purchase.price) {
      void setOpen(kind, undefined);
      return fail(new RequestError('价格已变化，请确认后再支付'));
    }
    return order;
  };

  const pay = async (purchase: Purchase, source: OrderSource) => {
    if (ordering.has(kind)) {
      toast.middle(DOUBT);
      return false;
    }
    ordering.add(kind);
    toast.loading(busy);
    let isLost = false;
    try {
      const order = await orderFor(purchase, source);
      if (order) await cashier.take(order, purchase.payMethod);
      return order !== false;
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
  const paying = useAction(pay, { mends: () => {} });

  const orderByTransfer = async (purchase: Purchase, create: () => Promise<OrderNumbers | false>) => {
    if ((await earlierOrder(purchase, create)) === false) return false;
    await purchase.check?.();
    return create();
  };
  const transferring = useAction(orderByTransfer, { ...transfer, creates: transferOf(kind) });

  return {
    pay: (purchase: Purchase, source: OrderSource) =>
      purchase.payMethod === payBy.transfer && typeof source === 'function'
        ? transferring.run(purchase, source)
        : paying.run(purchase, source),
    isBusy: paying.isBusy || transferring.isBusy,
  };
}
