import { mayExist, sendOnce } from '#/components/requests/sendOnce';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { toast } from '#/kit';
import { type Kind, type OpenPayment, type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { userStore } from '#/store/userStore';
import { payBy } from '#/utils/codeTables';
import { getRemainTime } from '#/utils/dates';
import { fingerprint } from '#/utils/fingerprint';
import { platformTime } from '#/utils/platformTime';
import { type Consent, orUnknown, UNKNOWN } from './consent';
import { ALREADY_PAID, mayBeAtCashier, nextStep } from './nextStep';
import type { useCashier } from './useCashier';
import type { NewOrder, OrderSource, Purchase } from './usePayment';

/** Finds or creates the order for a purchase. One purchase has one order, even if the app was closed in between. */
export function useOrders(kind: Kind, cashier: ReturnType<typeof useCashier>) {
  const child = userStore((user) => user.studentId);
  const { openOf, setOpen, addAttempt } = usePaymentStore();
  const answers = useAnswerCache();

  /** Fingerprints that tell one purchase from another. For an existing order, its id stands for the things that are bought. */
  const fingerprintsOf = ({ contents, price, payMethod }: Purchase, source: OrderSource) => {
    const things = JSON.stringify([child, typeof source === 'function' ? contents : source.orderId]);
    return { things: fingerprint(things), purchase: fingerprint(JSON.stringify([things, price, payMethod])) };
  };
  const toOpenPayment = ({ orderId, orderNo }: OrderNumbers, purchase: Purchase, source: OrderSource): OpenPayment => ({
    orderId,
    orderNo,
    ...fingerprintsOf(purchase, source),
    orderedAt: platformTime(),
  });

  /**
   * The order that is still open from an earlier press, if it can be used for this purchase; 'paid' if the same things have been
   * paid already. False: nothing can be sold now.
   */
  const findEarlier = async (purchase: Purchase, source: OrderSource) => {
    const earlier = openOf(kind);
    if (!earlier) return undefined;
    const wanted = fingerprintsOf(purchase, source);
    const isChosen = typeof source !== 'function' && String(source.orderId) === String(earlier.orderId);
    const isForSameThings = isChosen || earlier.things === wanted.things;
    const isTriedHere = cashier.hasTried(earlier);
    // An order whose time to pay is over would fail at the cashier each time.
    const isReusable = isChosen || (earlier.purchase === wanted.purchase && getRemainTime(earlier.orderedAt) > 0);
    if (isReusable && isTriedHere && cashier.isOpening(earlier)) return false; // a hasty second tap
    // Then it doesn't matter for this purchase whether the earlier order is paid.
    if (!isForSameThings && !isTriedHere && !mayBeAtCashier(earlier, platformTime())) return undefined;
    const status = await cashier.statusNow(earlier).catch(orUnknown);
    const latest = openOf(kind);
    if (!latest) return false; // the earlier order has been paid meanwhile, and the user knows
    const relation = { isReusable, isForSameThings, isTriedHere };
    const step = nextStep(latest, status === UNKNOWN ? undefined : status, relation, platformTime());
    if (step === 'payEarlier') return latest;
    if (step === 'payOther') return undefined;
    if (step === 'tellPaid' && !isTriedHere && typeof source === 'function') return 'paid';
    if (step === 'tellPaid') cashier.settlePaid(latest);
    if (step === 'inquire') void cashier.inquire(latest);
    return false;
  };

  /**
   * The order that the user wants to pay, if it exists already and can still be paid. False: it can't be paid now; the user knows
   * why, or is asked next.
   */
  const checkExisting = async (order: OrderSource, purchase: Purchase, consent: Consent) => {
    if (typeof order === 'function') return undefined;
    const status = await cashier.statusNow(order).catch(orUnknown);
    if (status === UNKNOWN && !consent.isAccepted(UNKNOWN)) return false;
    if (status === 'unpaid' || status === UNKNOWN) return toOpenPayment(order, purchase, order);
    void answers.reloadAll();
    toast.middle(status === 'paid' ? '该订单已支付，请勿重复支付' : '该订单已关闭，无法支付');
    return false;
  };

  return {
    /** The order to pay, if it exists already. False: nothing can be paid now; the user knows why, or is asked next. */
    async find(purchase: Purchase, source: OrderSource, consent: Consent) {
      if (!(await usePaymentStore.hasLoaded()) && !consent.isAccepted(UNKNOWN)) return false;
      const earlier = await findEarlier(purchase, source);
      const order = earlier === 'paid' ? undefined : (earlier ?? (await checkExisting(source, purchase, consent)));
      if (order === false) return false;
      // The platform may not know yet that another order has been paid: then `getWarning` can't know what the user has bought.
      const wanted = order ?? fingerprintsOf(purchase, source);
      const warnings: (string | undefined)[] = await cashier.attemptWarnings(wanted);
      if (earlier === 'paid' && !warnings.some(Boolean)) warnings.push(ALREADY_PAID);
      // Before another transfer, `makeTransferred` asks.
      if (!isTransfer(purchase, source) && mayExist(lastTransferOf(wanted.things)))
        warnings.push('上一笔转账可能已提交');
      return consent.isAccepted(...warnings) && order;
    },
    /** Creates the order. False: it wasn't created, and the user knows why. */
    async make(create: NewOrder, purchase: Purchase) {
      const order = await create();
      if (order === false) return false;
      if (!order?.orderId || !order.orderNo) {
        toast.middle('订单创建失败');
        return false;
      }
      const made = toOpenPayment(order, purchase, create);
      void setOpen(kind, made); // whatever fails from here on, the next press pays this one
      return made;
    },
    /** Creates an order whose money the user has transferred. If the last response was lost, it asks the user first. */
    async makeTransferred(create: NewOrder, purchase: Purchase) {
      const { things } = fingerprintsOf(purchase, create);
      const order = await sendOnce(lastTransferOf(things), create);
      if (order === false || !order.orderId) return order;
      void addAttempt({ kind, orderId: order.orderId, askedAt: platformTime(), transferFor: things });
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
