import { useEffect, useEffectEvent, useState } from 'react';
import { useInFront } from '#/components/navigation/useInFront';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { usePage } from '#/components/navigation/usePage';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { toast } from '#/kit';
import { appPay } from '#/services/host';
import { RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { isSameOrder, type Kind, type OrderNumbers, type Payment, usePaymentStore } from '#/store/usePaymentStore';
import { payBy } from '#/utils/codeTables';
import { OPENING_TIME } from '#/utils/openOnce';
import { platformTime } from '#/utils/platformTime';
import { withTimeout } from '#/utils/withTimeout';
import { applyEvent, isPaid, isPending } from './paymentSteps';
import type { Options } from './usePayment';
import { replaceToast, usePaymentTracker } from './usePaymentTracker';

/** An attempt to pay an order. Timed by `performance.now`, because `platformTime` can jump. */
type Attempt = { orderId: Id; startedAt: number };

/** The latest attempt for each kind, on any page. */
const latestAttempt: Partial<Record<Kind, Attempt>> = {};

/** How long to wait for the host's result, in ms, after the user has come back from paying. */
const HOST_TIME = 1000;
/** How long to wait for the platform, in ms, before the user reads that the payment has failed. */
const PLATFORM_TIME = 500;

/**
 * Starts the payment of orders, and tells the user the result. `onFoundPaid` is called when the platform says that an
 * earlier order is paid. Pages don't use this hook, but `usePayment`.
 */
export function useCashier({ payFromWallet, onPaid, onUnpaid, ...options }: Options, onFoundPaid: () => unknown) {
  const { kind } = options;
  const { paymentsOf, setPayment } = usePaymentStore();
  const answers = useAnswerCache();
  const page = usePage();

  /** Whether the user may hear of a payment now. While a later one is under way, only the host's answer shows a message. */
  const mayTell = (payment: Payment) => {
    const latest = latestAttempt[kind] ?? payment;
    return isSameOrder(latest, payment) || !paymentsOf(kind).some((one) => isSameOrder(one, latest) && isPending(one));
  };

  const tracker = usePaymentTracker(options, (payment) => {
    if (!mayTell(payment)) return;
    onFoundPaid();
    // Later than the page on which the user has tried to pay: if that is in front, it has a message of its own.
    setTimeout(() => tracker.latestOf(payment).isPageTold || replaceToast('上一笔订单已支付，请勿重复支付'));
  });

  /** The ids of the orders that the user has tried to pay on this page, until they are paid, or the page closes. */
  const [tried] = useState(() => new Set<string>());
  useEffect(() => () => tried.clear(), [tried]);
  const isTriedHere = ({ orderId }: OrderNumbers) => tried.has(String(orderId));

  /** Starts the payment of an order. Resolves when the wallet has answered; with the host at once, because it may never answer. */
  async function pay(order: Payment, payMethod: number) {
    // A joint order has two numbers. The stored one is used again: under the other, the cashier could take the money twice.
    const payment = applyEvent(tracker.latestOf(order), 'pay', platformTime());
    if (!payment) return; // it has been paid meanwhile, and the user knows
    const attempt = { orderId: order.orderId, startedAt: performance.now() };
    latestAttempt[kind] = attempt;
    tried.add(String(order.orderId));
    await setPayment(payment); // first: the system may close this app while the user pays in another one
    const answer =
      payMethod === payBy.wallet
        ? payFromWallet?.(payment).then(() => true, isRefused)
        : appPay(payMethod, payment.orderNo).then(Boolean, () => undefined);
    const settled = answer?.then((hasPaid) => settle(payment, attempt, hasPaid));
    if (payMethod === payBy.wallet) await settled;
  }

  /** Gives the platform a moment to say that an order is paid, although the host has called it unpaid. */
  async function askPlatform(payment: Payment) {
    const uncover = page.cover(); // or the user could pay again before reading that this payment has failed
    await withTimeout(PLATFORM_TIME, tracker.check(payment)).catch(() => {});
    uncover();
  }

  /** Reacts to the answer of the host or the wallet to an attempt to pay; undefined if they have failed. */
  async function settle(payment: Payment, attempt: Attempt, hasPaid: boolean | undefined) {
    const before = tracker.latestOf(payment);
    if (hasPaid !== undefined) tracker.record(payment, hasPaid ? 'reportPaid' : 'reportUnpaid');
    if (hasPaid === false && !isPaid(before)) await askPlatform(payment);
    const now = tracker.latestOf(payment);
    if (isPaid(now)) {
      // What the platform says, the user reads at once. But if an earlier attempt has paid the order, the host refuses this one,
      // and its cashier has hidden the message.
      const isUnread = hasPaid ? !now.isPageTold : isPaid(before) && payment.attempts > 1;
      if (!tellPage(payment) && isUnread) replaceToast('支付成功');
      return void tracker.waitForArrival(payment);
    }
    if (latestAttempt[kind] !== attempt) return; // the user is paying again, or for something else
    if (now.state !== 'unpaid') return void tracker.waitForResult(payment, 'fail');
    void tracker.waitForArrival(payment); // the host may be wrong, and the money still on its way
    void answers.reloadAll();
    if (before.state === 'inDoubt') replaceToast('支付失败'); // even if the page shows no message itself
    if (isTriedHere(payment)) page.runInRoot(() => onUnpaid?.(payment));
  }

  /** Lets the page on which the user has tried to pay react to the payment, once. Returns false on any other page. */
  function tellPage(payment: Payment) {
    if (!tried.delete(String(payment.orderId))) return false;
    toast.hide(); // the message about the unknown result would keep the next one from showing
    void setPayment({ ...tracker.latestOf(payment), isPageTold: true });
    page.runInRoot(() => onPaid(payment));
    return true;
  }

  useOnReturn((isFromPage) => {
    for (const payment of paymentsOf(kind).filter(isTriedHere)) {
      const hasNoNews = () => tracker.latestOf(payment) === payment;
      if (isFromPage) setTimeout(() => hasNoNews() && void tracker.waitForResult(payment, 'leave'), HOST_TIME);
      else if (tracker.record(payment, 'resume')) void tracker.check(payment).catch(() => {});
    }
  });

  // The platform may say that the order is paid while another page is in front.
  const isInFront = useInFront();
  const paid = paymentsOf(kind).find((one) => isPaid(one) && !one.isPageTold && isTriedHere(one) && mayTell(one));
  const tellNow = useEffectEvent(tellPage);
  useEffect(() => {
    if (isInFront && paid) tellNow(paid);
  }, [isInFront, paid]);

  return {
    tracker,
    pay,
    isTriedHere,
    /** Whether the host may still be about to open its cashier for an order. */
    isOpening: (order: Payment) =>
      order.state === 'atCashier' &&
      isTriedHere(order) &&
      performance.now() - (latestAttempt[kind]?.startedAt ?? 0) < OPENING_TIME,
  };
}

/** False if the wallet has refused to pay. If there is no answer, nobody knows. */
const isRefused = (error: unknown) => (error instanceof RequestError && error.isRefusal ? false : undefined);
