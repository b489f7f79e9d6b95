import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { toast } from '#/kit';
import { type Kind, type OpenPayment, type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { userStore } from '#/store/userStore';
import { getRemainTime } from '#/utils/dates';
import { fingerprint } from '#/utils/fingerprint';
import { platformTime } from '#/utils/platformTime';
import { type Consent, orUnknown, UNKNOWN } from './consent';
import { isAtRest, isOpening, nextStep } from './nextStep';
import type { useCashier } from './useCashier';
import type { NewOrder, OrderSource, Purchase } from './usePayment';

const UNTOLD = '上一笔订单的支付结果尚未确认';

/** Finds or creates the order for a purchase. One purchase has one order, even if the app was closed in between. */
export function useOrders(kind: Kind, cashier: ReturnType<typeof useCashier>) {
  const child = userStore((user) => user.studentId);
  const { openOf, setOpen } = usePaymentStore();
  const answers = useAnswerCache();

  /** Fingerprints that tell one purchase from another. For an existing order, its id stands for the things that are bought. */
  const namesOf = ({ contents, price, payMethod }: Purchase, source: OrderSource) => {
    const things = JSON.stringify([child, typeof source === 'function' ? contents : source.orderId]);
    return { things: fingerprint(things), purchase: fingerprint(JSON.stringify([things, price, payMethod])) };
  };
  const opened = ({ orderId, orderNo }: OrderNumbers, purchase: Purchase, source: OrderSource): OpenPayment => ({
    orderId,
    orderNo,
    ...namesOf(purchase, source),
    orderedAt: platformTime(),
  });

  /** An earlier order for this purchase, if any. False: nothing can be sold now; the user knows why, or is asked next. */
  const findEarlier = async (purchase: Purchase, source: OrderSource, consent: Consent) => {
    await usePaymentStore.whenLoaded().catch(() => {});
    const open = openOf(kind);
    if (!open) return undefined;
    const wanted = namesOf(purchase, source);
    const isIt = 'orderId' in source && String(source.orderId) === String(open.orderId);
    const isAwaited = cashier.awaits(open);
    const likeness = {
      // An order whose time to pay is over would fail at the cashier each time.
      isSame: isIt || (open.purchase === wanted.purchase && getRemainTime(open.orderedAt) > 0),
      isConcerned: isIt || open.things === wanted.things || isAwaited,
      isAwaited,
    };
    if (likeness.isSame && isAwaited && isOpening(open, platformTime())) return false; // a hasty second tap
    const isOver = isAtRest(open, platformTime());
    if (isOver && !likeness.isConcerned) return undefined;
    const status = await cashier.statusNow(open).catch(orUnknown);
    if (status === UNKNOWN && isOver && likeness.isSame) return open; // no order can be paid twice
    if (status === UNKNOWN) return isOver && consent.covers(UNKNOWN) ? undefined : false;
    const latest = openOf(kind);
    if (!latest) return false; // it has been paid meanwhile, and the user knows
    const step = nextStep(latest, status, likeness, platformTime());
    if (step === 'payAgain') return latest;
    if (step === 'order') return undefined;
    if (step === 'ask') return consent.covers(UNTOLD) ? undefined : false;
    if (step === 'isPaid') cashier.settlePaid(latest);
    else void cashier.inquire(latest);
    return false;
  };

  /** An existing order, if it can still be paid. False: it can't be paid now; the user knows why, or is asked next. */
  const checkWaiting = async (order: OrderNumbers, purchase: Purchase, consent: Consent) => {
    const status = await cashier.statusNow(order).catch(orUnknown);
    if (status === UNKNOWN && !consent.covers(UNKNOWN)) return false;
    if (status === 'unpaid' || status === UNKNOWN) return opened(order, purchase, order);
    void answers.reloadAll();
    toast.middle(status === 'paid' ? '该订单已支付，请勿重复支付' : '该订单已关闭，无法支付');
    return false;
  };

  return {
    /** The order to pay, if it exists already. False: nothing can be paid now; the user knows why, or is asked next. */
    async find(purchase: Purchase, source: OrderSource, consent: Consent) {
      const earlier = await findEarlier(purchase, source, consent);
      if (earlier !== undefined || typeof source === 'function') return earlier;
      return checkWaiting(source, purchase, consent);
    },
    /** Creates the order. False: it wasn't created, and the user knows why. */
    async make(create: NewOrder, purchase: Purchase) {
      const order = await create();
      if (order === false) return false;
      if (!order?.orderId || !order.orderNo) {
        toast.middle('订单创建失败');
        return false;
      }
      const made = opened(order, purchase, create);
      await setOpen(kind, made); // whatever fails from here on, the next press pays this one
      return made;
    },
  };
}
