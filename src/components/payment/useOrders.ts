import { mayExist, sendOnce } from '#/components/requests/sendOnce';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { toast } from '#/kit';
import { fail } from '#/services/requestClient';
import { isSameOrder, type Kind, type OrderNumbers, type Payment, usePaymentStore } from '#/store/usePaymentStore';
import { userStore } from '#/store/userStore';
import { payBy } from '#/utils/codeTables';
import { fingerprint } from '#/utils/fingerprint';
import { platformTime } from '#/utils/platformTime';
import { type Consent, orUnknown, UNKNOWN } from './consent';
import { canBeReused, mustBeChecked, reactionTo } from './earlierOrder';
import { isPaid } from './paymentSteps';
import type { useCashier } from './useCashier';
import type { NewOrder, OrderSource, Purchase } from './usePayment';
import { IN_DOUBT } from './usePaymentTracker';

/**
 * Checks the earlier orders, and finds or creates the one for a purchase. One purchase has one order, even if the app was closed in
 * between.
 */
export function useOrders(kind: Kind, { tracker, isTriedHere, isOpening }: ReturnType<typeof useCashier>) {
  const child = userStore((user) => user.studentId);
  const { paymentsOf, setPayment } = usePaymentStore();
  const answers = useAnswerCache();

  /** An order that nobody has tried to pay. `order` is missing until it has been created. */
  const toPayment = ({ contents, price, payMethod }: Purchase, source: OrderSource, order?: OrderNumbers): Payment => {
    const chosen = typeof source === 'function' ? undefined : source;
    const things = JSON.stringify([child, chosen?.orderId ?? contents]);
    const now = platformTime();
    return {
      ...(order ?? chosen ?? { orderId: '', orderNo: '' }),
      kind,
      things: fingerprint(things),
      purchase: fingerprint(JSON.stringify([things, price, payMethod])),
      orderedAt: now,
      state: 'unpaid',
      since: now,
      attempts: 0,
    };
  };

  /** The order to pay in place of `order`, if there is one: the chosen one, or an earlier one for the same purchase. */
  const findExisting = (order: Payment) =>
    paymentsOf(kind).find((one) => isSameOrder(one, order) || canBeReused(one, order));

  /** Asks the platform about an earlier order, and returns how that matters for the payment of `wanted`. */
  const check = async (earlier: Payment, wanted: Payment, now: number) => {
    if (isTriedHere(earlier)) tracker.record(earlier, 'resume'); // a press shows that the user is back
    const order = tracker.latestOf(earlier);
    // Waits until the platform knows of a payment, because `getWarning` asks the platform what the user has bought.
    const answer = await (order.state === 'arriving'
      ? tracker.waitForArrival(order)
      : tracker.check(order, { isQuiet: true }).catch(orUnknown).catch(fail));
    const status = answer ?? UNKNOWN;
    // A page that doesn't know of the payment yet has to ask before it sells the same things again.
    const isPageTold = order.isPageTold && !isTriedHere(order);
    return { order, status, reaction: reactionTo({ ...order, isPageTold }, status, wanted, now) };
  };

  /** Tells the user why the order that they have chosen can't be paid. */
  const refuse = (hasPaid: boolean) => {
    void answers.reloadAll();
    toast.middle(hasPaid ? '该订单已支付，请勿重复支付' : '该订单已关闭，无法支付');
    return false as const;
  };

  return {
    /** The order to pay, if it exists already. False: nothing can be paid now; the user knows why, or is asked next. */
    async find(purchase: Purchase, source: OrderSource, consent: Consent) {
      if (!(await usePaymentStore.hasLoaded()) && !consent.isAccepted(UNKNOWN)) return false;
      const isChosen = typeof source !== 'function';
      const order = toPayment(purchase, source);
      const wanted = findExisting(order) ?? order;
      if (isOpening(wanted)) return false; // a double tap
      const earlier = paymentsOf(kind).filter((one) => mustBeChecked(one, wanted) || isTriedHere(one));
      if (isChosen && wanted === order) earlier.push(order);

      const tried = earlier.filter(isTriedHere);
      const checks = await Promise.all(earlier.map((one) => check(one, wanted, order.since)));
      if (!tried.every(isTriedHere)) return false; // one of them is paid, and the page has just said so
      const awaited = checks.find(({ reaction }) => reaction === 'wait');
      if (awaited) {
        if (awaited.order.state === 'inDoubt') toast.middle(IN_DOUBT);
        else void tracker.waitForResult(awaited.order, 'leave');
        return false;
      }
      const existing = checks.find((one) => isSameOrder(one.order, wanted));
      const isPayable = existing?.reaction === 'pay';
      if (isChosen && !isPayable) return refuse(existing?.status === 'paid' || isPaid(wanted));
      const questions = checks.flatMap(({ reaction }) => (typeof reaction === 'object' ? reaction.ask : []));
      if (isChosen && existing?.status === UNKNOWN) questions.push(UNKNOWN);
      // Before another transfer, `makeTransferred` asks.
      if (!isTransfer(purchase, source) && mayExist(lastTransferOf(order.things)))
        questions.push('上一笔转账可能已提交');
      return consent.isAccepted(...questions) && (isPayable ? wanted : undefined);
    },
    /** Creates the order. False: it wasn't created, and the user knows why. */
    async make(create: NewOrder, purchase: Purchase) {
      const order = await create();
      if (order === false) return false;
      if (!order?.orderId || !order.orderNo) {
        toast.middle('订单创建失败');
        return false;
      }
      const made = toPayment(purchase, create, order);
      void setPayment(made); // whatever fails from here on, the next press pays this one
      return made;
    },
    /** Creates an order whose money the user has transferred. If the last response was lost, it asks the user first. */
    async makeTransferred(create: NewOrder, purchase: Purchase) {
      const order = await sendOnce(lastTransferOf(toPayment(purchase, create).things), create);
      if (order !== false && order.orderId)
        void setPayment({ ...toPayment(purchase, create, order), state: 'transferred' });
      return order;
    },
  };
}

/** Whether a new order is to be paid by transfer. An existing order that waits for its transfer doesn't count. */
export const isTransfer = ({ payMethod }: Purchase, source: OrderSource): source is NewOrder =>
  payMethod === payBy.transfer && typeof source === 'function';

/**
 * The object that stands for the last transfer for some things, by their fingerprint. All pages get the same one, so that a lost
 * response is remembered even if the page opens again.
 */
const lastTransferOf = (things: string) => (lastTransfers[things] ??= {});
const lastTransfers: Record<string, object> = {};
