import { mayExist, sendOnce } from '#/components/requests/sendOnce';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { toast } from '#/kit';
import { isSameOrder, type Kind, type OrderNumbers, type Payment, usePaymentStore } from '#/store/usePaymentStore';
import { userStore } from '#/store/userStore';
import { payBy } from '#/utils/codeTables';
import { fingerprint } from '#/utils/fingerprint';
import { platformTime } from '#/utils/platformTime';
import { type Consent, UNKNOWN } from './consent';
import { canBeReused, mustBeChecked, reactionTo } from './earlierOrder';
import { isPaid } from './paymentSteps';
import type { useCashier } from './useCashier';
import type { NewOrder, OrderSource, Purchase } from './usePayment';

/** Finds or creates the order for a purchase. One purchase has one order, even if the app was closed in between. */
export function useOrders(kind: Kind, cashier: ReturnType<typeof useCashier>) {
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

  /** The order to pay in place of `order`, if there is one: the chosen one, or the latest one if it is for the same purchase. */
  const findExisting = (order: Payment) => {
    const [latest, ...older] = paymentsOf(kind);
    if (latest && (isSameOrder(latest, order) || canBeReused(latest, order))) return latest;
    return older.find((one) => isSameOrder(one, order));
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
      if (cashier.isOpening(wanted)) return false; // a double tap
      const earlier = paymentsOf(kind).filter((one) => mustBeChecked(one, wanted) || cashier.isTriedHere(one));
      if (isChosen && wanted === order) earlier.push(order);

      const tried = earlier.filter(cashier.isTriedHere);
      const checks = await Promise.all(earlier.map(cashier.check));
      if (!tried.every(cashier.isTriedHere)) return false; // one of them is paid, and the page has just said so
      const reactions = checks.map((check) => reactionTo(check.order, check.status, wanted, order.since));
      const awaited = checks[reactions.indexOf('wait')];
      if (awaited) {
        cashier.wait(awaited.order);
        return false;
      }
      const isPayable = reactions.includes('pay');
      const questions = reactions.flatMap((reaction) => (typeof reaction === 'object' ? reaction.ask : []));
      if (isChosen) {
        const status = checks[earlier.indexOf(wanted)]?.status;
        if (!isPayable) return refuse(status === 'paid' || isPaid(wanted));
        if (status === UNKNOWN) questions.push(UNKNOWN);
      }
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
