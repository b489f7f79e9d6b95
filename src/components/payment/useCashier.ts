import { useEffect, useEffectEvent, useRef } from 'react';
import { useInFront } from '#/components/navigation/useInFront';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { usePage } from '#/components/navigation/usePage';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useProgress } from '#/components/requests/useProgress';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';
import { appPay } from '#/services/host';
import { quietly } from '#/services/pageRequests';
import { fail, RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import {
  type Kind,
  type OpenPayment,
  type OrderNumbers,
  type PaymentAttempt,
  usePaymentStore,
} from '#/store/usePaymentStore';
import { payBy } from '#/utils/codeTables';
import { OPENING_TIME } from '#/utils/openOnce';
import { platformTime } from '#/utils/platformTime';
import { ARRIVAL, attemptWarning, mayBeAtCashier, type PaymentStatus } from './nextStep';

export type CashierOptions = {
  kind: Kind;
  /** Asks the platform for the status of an order. */
  statusOf: (orderId: Id) => Promise<PaymentStatus>;
  /** Pays from the school's wallet, where that can be chosen. */
  payFromWallet?: (order: OrderNumbers) => Promise<unknown>;
  /** Called when the order has been paid. The page needn't reload anything: all visible data reloads by itself. */
  onPaid: (order: OrderNumbers) => void;
  /** Called when the host or the wallet has reported that the order isn't paid. */
  onUnpaid?: (order: OrderNumbers) => void;
};

export const IN_DOUBT = '支付结果确认中，请勿重复支付';
const FAILED = '支付失败';

/** The payment that was started last for each kind, on any page. Compared as an object, not by time: the clock may be wrong. */
const lastStarted: Record<string, OpenPayment> = {};

/** The payments for which the host may still be about to open its cashier. Timed by a timer: `platformTime` can jump. */
const opening = new WeakSet<OpenPayment>();

/** How long to wait for the host's result, in ms, after the user has come back from paying. */
const HOST_TIME = 1000;

/**
 * Starts the payment of an order, and finds out its result. What the host or the wallet reports counts at once; if they fail or
 * report nothing, the platform is asked. Pages don't use this hook, but `usePayment`.
 */
export function useCashier({ kind, statusOf, payFromWallet, onPaid, onUnpaid }: CashierOptions) {
  const store = usePaymentStore();
  const { openOf, setOpen } = store;
  const { send } = useSender();
  const answers = useAnswerCache();
  const page = usePage();

  /** The numbers of the orders that the user has tried to pay on this page, until it is known that they are paid. */
  const tried = useRef(new Set<string>());
  /** The payments about which this page is asking the platform. */
  const inquired = useRef(new WeakSet<OpenPayment>());
  /** The ids of the orders that this page has found paid: it says so and reloads only once, however long that takes. */
  const foundPaid = useRef(new Set<string>());
  /** Whether this page has been closed. */
  const isClosed = useRef(false);
  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);

  /** Loads the status of an order. If the platform refuses, it doesn't know the order any more, and nobody can pay it. */
  const loadStatus = (orderId: Id) =>
    quietly(() => send(() => statusOf(orderId))).catch((error) => {
      if (error instanceof RequestError && error.isRefusal) return 'closed' as const;
      throw error;
    });

  /**
   * Waits until the platform knows of a payment, or until `ARRIVAL` is over, of which `waited` ms have already passed. Returns
   * the last status of the order; undefined if the platform couldn't tell it.
   *
   * The payment counts as arriving until the pages have reloaded: otherwise they would show the order as unpaid for a moment.
   */
  const waitForArrival = async (orderId: Id, waited = 0) => {
    const end = performance.now() + ARRIVAL - waited;
    for (;;) {
      const status = await loadStatus(orderId).catch(() => undefined);
      const hasArrived = status === 'paid' || status === 'refunded';
      if (hasArrived) {
        foundPaid.current.add(String(orderId));
        void answers.reloadAll().then(() => store.updateAttempts(kind, orderId, { hasArrived }));
      }
      if (hasArrived || performance.now() >= end) return status;
      await pause(1000);
    }
  };

  /**
   * Called when the host or the platform says that an order is paid. A page on which the user has tried to pay that order
   * reacts once. If the page has been closed, the user only sees a message; the order stays open, so that they are asked before
   * they buy the same things again.
   */
  const settlePaid = (payment: OpenPayment) => {
    const isOpen = openOf(kind)?.orderNo === payment.orderNo;
    const wasTriedHere = tried.current.delete(payment.orderNo);
    if (!isOpen && !wasTriedHere) return;
    void waitForArrival(payment.orderId); // the platform may know of the payment later than the host
    if (isClosed.current && !wasTriedHere) return;
    toast.hide(); // the message about the unknown result would keep the next one from showing
    if (isClosed.current) return toast.middle('支付成功');
    if (!wasTriedHere) return toast.middle('上一笔订单已支付，请勿重复支付');
    if (isOpen) void setOpen(kind, undefined);
    page.runInRoot(() => onPaid(payment));
  };

  /** Called when no money has been taken, as far as anyone can know: the next press may buy something else at once. */
  const allowNextPayment = ({ askedAt, doubtSince, ...order }: OpenPayment) => void setOpen(kind, order);

  /**
   * The open order, if `payment` is the last attempt to pay it. Otherwise the host's "no", or its failure, is about an older
   * attempt, and changes nothing.
   */
  const openOrderOf = (payment: OpenPayment) => {
    const open = openOf(kind);
    return lastStarted[kind] === payment && open?.orderNo === payment.orderNo ? open : undefined;
  };

  const settleUnpaid = (payment: OpenPayment) => {
    const open = openOrderOf(payment);
    if (!open) return;
    const isDoubted = inquired.current.has(open) || open.askedAt === undefined;
    allowNextPayment(payment);
    if (isClosed.current) return;
    void answers.reloadAll();
    if (isDoubted) replaceToast(FAILED); // even if the page shows no message to users who cancel
    page.runInRoot(() => onUnpaid?.(payment));
  };

  /**
   * Asks the platform for the result of a payment that nobody has reported, until the result is known or the page closes.
   * `unpaid` is the message if the order isn't paid. The default message doesn't call that a failure, because the user may still
   * be at the cashier.
   */
  const inquire = async (payment: OpenPayment, unpaid = '订单尚未支付') => {
    if (openOf(kind) !== payment || payment.askedAt === undefined) return;
    if (inquired.current.has(payment)) return toast.middle(IN_DOUBT);
    const doubted = payment.doubtSince === undefined ? { ...payment, doubtSince: platformTime() } : payment;
    inquired.current.add(doubted);
    if (doubted !== payment) void setOpen(kind, doubted);
    const isInDoubt = () => openOf(kind) === doubted && !isClosed.current;

    for (let isFirst = true; isInDoubt(); isFirst = false) {
      const status = await loadStatus(payment.orderId).catch(() => undefined);
      if (status === 'paid') return settlePaid(payment);
      if (!isInDoubt()) return;
      if (isFirst) toast.middle(IN_DOUBT);
      else if (status !== undefined) {
        allowNextPayment(payment);
        return replaceToast(unpaid);
      }
      await pause(ARRIVAL);
    }
  };
  useOnReturn(async (isFromPage) => {
    const open = openOf(kind);
    if (!open?.askedAt || !tried.current.has(open.orderNo) || inquired.current.has(open)) return;
    const payment = { ...open, doubtSince: platformTime() }; // it may have been paid a moment ago
    void setOpen(kind, payment);
    if (isFromPage) setTimeout(() => void inquire(payment), HOST_TIME);
    // The cashier may still cover this page: if the order isn't paid yet, the user can go on paying, and sees no message.
    else if ((await waitForArrival(payment.orderId)) === 'paid') settlePaid(payment);
  });

  // Nobody else reports the result if the app was closed at the cashier, or if the money arrives after `inquire` has ended.
  const open = openOf(kind);
  const mayHostReport = lastStarted[kind] !== undefined && open?.askedAt !== undefined;
  const awaited = store
    .unconfirmedAttempts(kind)
    .filter((one) => one.transferFor === undefined && mayBeAtCashier(one, platformTime()))
    .map(({ orderId }) => String(orderId))
    .filter((orderId) => orderId !== String(open?.orderId) || !mayHostReport || open?.doubtSince !== undefined);
  useProgress(awaited.length > 0, async () => {
    for (const orderId of new Set(awaited)) {
      const payment = orderId === String(open?.orderId) ? open : undefined;
      if (foundPaid.current.has(orderId) || (payment && inquired.current.has(payment))) continue;
      // For an older order, or while the cashier may still cover this page after a return from another app, only the shown
      // data changes.
      if (!payment || mayHostReport) await waitForArrival(orderId, ARRIVAL);
      else if ((await loadStatus(orderId).catch(() => undefined)) === 'paid') {
        foundPaid.current.add(orderId);
        settlePaid(payment);
      }
    }
  });

  // Another page, or another tab of this one, may have been the first to find out that the order is paid.
  const isFoundPaid =
    open !== undefined && !mayHostReport && store.attemptsFor(kind, open.orderId).some((one) => one.hasArrived);
  const isFoundInFront = useInFront() && isFoundPaid;
  const settleFound = useEffectEvent(() => {
    if (open && tried.current.has(open.orderNo)) settlePaid(open);
  });
  useEffect(() => {
    if (isFoundInFront) settleFound();
  }, [isFoundInFront]);

  /** Reacts to what the host or the wallet reports about a payment. */
  const awaitResult = async (payment: OpenPayment, attempt: PaymentAttempt, hasPaid: Promise<unknown>) => {
    const isPaid = await hasPaid.then(Boolean, () => undefined);
    if (isPaid) void store.updateAttempts(kind, payment.orderId, { paidAt: platformTime() });
    if (isPaid === false) void store.removeAttempt(attempt);
    // Nobody can pay an order twice: a "no" may only mean that an earlier attempt has paid.
    const attempts = store.attemptsFor(kind, payment.orderId);
    if (attempts.some((one) => one.paidAt !== undefined || one.hasArrived)) return settlePaid(payment);
    if (attempts.length === 0) return settleUnpaid(payment);
    if (!openOrderOf(payment)) return;
    void setOpen(kind, payment); // even if it was found unpaid before: the money may just have been taken
    void inquire(payment, FAILED);
  };

  return {
    /** The status of an order. If the host has reported a payment, the order is paid, even before the platform knows it. */
    statusNow: async ({ orderId }: OrderNumbers) =>
      store.isArriving(kind, orderId) ? 'paid' : loadStatus(orderId).catch(fail),
    /**
     * What the user should know about earlier attempts to pay other orders, before paying `orderId`, or a new order for `things`.
     * Waits until the platform knows of the payments of the last seconds: before that, it doesn't know what the user has bought.
     */
    attemptWarnings({ orderId, things }: Pick<OpenPayment, 'things'> & Partial<OrderNumbers>) {
      const attempts = store
        .unconfirmedAttempts(kind)
        .filter((attempt) => String(attempt.orderId) !== String(orderId))
        // A review takes days: until then, other things can be bought without a question.
        .filter(({ transferFor }) => transferFor === undefined || transferFor === things);
      return Promise.all(
        attempts.map(async (attempt) => {
          const waited = attempt.paidAt === undefined ? ARRIVAL : Math.abs(platformTime() - attempt.paidAt);
          return attemptWarning(attempt, await waitForArrival(attempt.orderId, waited), platformTime());
        }),
      );
    },
    /** Whether the user has tried to pay an order on this page, and it isn't known to be paid. */
    hasTried: ({ orderNo }: OrderNumbers) => tried.current.has(orderNo),
    /** Whether the host may still be about to open its cashier for this payment. */
    isOpening: (payment: OpenPayment) => opening.has(payment),
    settlePaid,
    inquire,
    /** Starts a payment. Resolves when the wallet has answered; with the host at once, because it may never answer. */
    async startPayment(order: OpenPayment, payMethod: number) {
      const askedAt = platformTime();
      // A joint order has two numbers. If an earlier attempt may have paid it, only the same number tells the cashier so.
      const { orderNo = order.orderNo } = store.attemptsFor(kind, order.orderId)[0] ?? {};
      const payment = { ...order, orderNo, askedAt, doubtSince: undefined };
      const attempt = { kind, orderId: order.orderId, orderNo, askedAt };
      lastStarted[kind] = payment;
      opening.add(payment);
      setTimeout(() => opening.delete(payment), OPENING_TIME);
      void store.addAttempt(attempt);
      await setOpen(kind, payment); // the system may close this app while the user pays in another one
      tried.current.add(payment.orderNo);
      if (payMethod === payBy.wallet) await awaitResult(payment, attempt, hasWalletPaid(payFromWallet?.(payment)));
      else void awaitResult(payment, attempt, appPay(payMethod, payment.orderNo));
    },
  };
}

/** Shows the result in place of the message that it is unknown, which would keep it from showing. */
function replaceToast(words: string) {
  toast.hide();
  toast.middle(words);
}

const pause = (time: number) => new Promise((resume) => setTimeout(resume, time));

/** Whether the wallet has paid; false if it has refused. If there is no answer, nobody knows: then it throws the error. */
async function hasWalletPaid(payment: Promise<unknown> | undefined) {
  try {
    await payment;
    return payment !== undefined;
  } catch (error) {
    if (error instanceof RequestError && error.isRefusal) return false;
    throw error;
  }
}
