import { useEffect, useRef } from 'react';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { usePage } from '#/components/navigation/usePage';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';
import { appPay } from '#/services/host';
import { quietly } from '#/services/pageRequests';
import { fail, RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import {
  type ArrivingPayment,
  type Kind,
  type OpenPayment,
  type OrderNumbers,
  usePaymentStore,
} from '#/store/usePaymentStore';
import { payBy } from '#/utils/codeTables';
import { platformTime } from '#/utils/platformTime';
import { ARRIVAL, MEMORY, type PaymentStatus } from './nextStep';

export type CashierOptions = {
  kind: Kind;
  /** Asks the platform for the status of an order. */
  statusOf: (orderId: Id) => Promise<PaymentStatus>;
  /** Pays from the school's wallet, where that can be chosen. */
  payFromWallet?: (order: OrderNumbers) => Promise<unknown>;
  /** Called when the order has been paid. The page needn't reload anything: everything on show reloads by itself. */
  onPaid: (order: OrderNumbers) => void;
  /** Called when the user has not paid after all. */
  onUnpaid?: (order: OrderNumbers) => void;
};

export const DOUBT = '支付结果确认中，请勿重复支付';
const FAILED = '支付失败';

/** The last payment that was started for each kind, on any page. It is compared as an object: a phone's clock may be wrong. */
const lastAsked: Record<string, OpenPayment> = {};

/** How long to wait for the host's result, in ms, after the user has come back from paying. */
const ANSWER = 1000;

/**
 * Starts the payment of an order, and finds out its result. What the host or the wallet reports counts at once; if they fail or
 * report nothing, the platform is asked. Pages don't use this hook, but `usePayment`.
 */
export function useCashier({ kind, statusOf, payFromWallet, onPaid, onUnpaid }: CashierOptions) {
  const { openOf, setOpen, isPaid, addPaid, arrivingOf, setArriving } = usePaymentStore();
  const { send } = useSender();
  const answers = useAnswerCache();
  const page = usePage();

  /** The orders whose results this page is waiting for. About any other order it only says that it is paid. */
  const own = useRef(new Set<string>());
  /** The payments about which this page is asking the platform. */
  const doubts = useRef(new WeakSet<OpenPayment>());
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  /** Loads the status of an order. If the platform refuses, it doesn't know the order any more, and nobody can pay it. */
  const ask = ({ orderId }: OrderNumbers) =>
    quietly(() => send(() => statusOf(orderId))).catch((error) => {
      if (error instanceof RequestError && error.isRefusal) return 'closed' as const;
      throw error;
    });
  const look = (order: OrderNumbers) => ask(order).catch(() => undefined);

  /** Returns whether the platform learns of a payment within `ARRIVAL`, of which `waited` ms are already over. */
  const arrives = async (order: OrderNumbers, waited = 0) => {
    const end = performance.now() + ARRIVAL - waited;
    while ((await look(order)) !== 'paid') {
      if (performance.now() >= end) return false;
      await pause(1000);
    }
    void setArriving(kind, order.orderId, undefined);
    return true;
  };
  /** Reloads everything on show when the platform knows of a payment, which may be later than the host. */
  const catchUp = async (payment: OpenPayment) => {
    await arrives(payment);
    void answers.reloadAll();
  };

  /**
   * Called when the host or the platform says that an order is paid; each page that has started the payment reacts once. If the
   * user has left the page, the order stays open, and the next page that sells something tells them.
   */
  const settlePaid = (payment: OpenPayment) => {
    const isOpen = openOf(kind)?.orderNo === payment.orderNo;
    const isOwn = own.current.delete(payment.orderNo);
    if (!isOpen && !isOwn) return;
    void catchUp(payment);
    if (isLeft.current) return;
    if (isOpen) void setOpen(kind, undefined);
    toast.hide(); // the message about the unknown result would keep the next one from showing
    if (isOwn) page.runInRoot(() => onPaid(payment));
    else toast.middle('上一笔订单已支付，请勿重复支付');
  };

  /** Called when no money has been taken, as far as anyone can know: the next press may buy something else at once. */
  const giveBack = ({ askedAt, doubtSince, ...order }: OpenPayment) => void setOpen(kind, order);

  /** The open order, if `payment` is the last attempt to pay it: only then does a "no" or a failure of the host count. */
  const stillOpen = (payment: OpenPayment) => {
    const open = openOf(kind);
    return lastAsked[kind] === payment && open?.orderNo === payment.orderNo ? open : undefined;
  };

  const settleUnpaid = (payment: OpenPayment) => {
    const open = stillOpen(payment);
    if (!open) return;
    const isDoubted = doubts.current.has(open) || open.askedAt === undefined;
    giveBack(payment);
    if (isLeft.current) return;
    void answers.reloadAll();
    if (isDoubted) endDoubt(FAILED); // even if the page shows no message to users who cancel
    page.runInRoot(() => onUnpaid?.(payment));
  };

  /**
   * Asks the platform for the result of a payment if nobody has reported it, until the result is known or the page closes.
   * `unpaid` is the message if nobody has paid. By default it doesn't speak of a failure: until the host reports a result, the
   * user may be back at the cashier.
   */
  const inquire = async (payment: OpenPayment, unpaid = '订单尚未支付') => {
    if (openOf(kind) !== payment || payment.askedAt === undefined) return;
    if (doubts.current.has(payment)) return toast.middle(DOUBT);
    const doubted = payment.doubtSince === undefined ? { ...payment, doubtSince: platformTime() } : payment;
    doubts.current.add(doubted);
    if (doubted !== payment) void setOpen(kind, doubted);
    const isOpen = () => openOf(kind) === doubted && !isLeft.current;

    for (let hasArrived = false; isOpen(); hasArrived = true) {
      const status = await look(payment);
      if (status === 'paid') return settlePaid(payment);
      if (!isOpen()) return;
      if (hasArrived && status !== undefined) {
        giveBack({ ...payment, isUntold: true });
        return endDoubt(unpaid);
      }
      if (!hasArrived) toast.middle(DOUBT);
      await pause(ARRIVAL);
    }
  };
  useOnReturn(async (isFromPage) => {
    const open = openOf(kind);
    if (!open?.askedAt || !own.current.has(open.orderNo) || doubts.current.has(open)) return;
    const payment = { ...open, doubtSince: platformTime() }; // it may have been paid a moment ago
    void setOpen(kind, payment);
    if (isFromPage) setTimeout(() => void inquire(payment), ANSWER);
    else if (await arrives(payment)) settlePaid(payment); // if it isn't paid, the user may still be at the cashier
  });

  const hear = async (payment: OpenPayment, hasPaid: Promise<unknown>) => {
    try {
      if (!(await hasPaid)) return settleUnpaid(payment);
      const { orderId, orderNo } = payment;
      void addPaid(kind, orderId);
      void setArriving(kind, orderId, { orderId, orderNo, paidAt: platformTime() });
      settlePaid(payment);
    } catch {
      if (!stillOpen(payment)) return;
      void setOpen(kind, payment); // even if it was found unpaid before: the money may just have been taken
      void inquire(payment, FAILED);
    }
  };

  return {
    /** The status of an order. The host knows first: the platform may still call an order unpaid that has just been paid. */
    statusNow: async (order: OrderNumbers) => (isPaid(kind, order.orderId) ? 'paid' : ask(order).catch(fail)),
    /**
     * Waits until the platform knows of the last payments: before that, it doesn't know what the user has bought. If that takes
     * too long, returns a warning for the user.
     */
    async arrival() {
      const isLate = async (payment: ArrivingPayment) => {
        const waited = Math.abs(platformTime() - payment.paidAt); // the phone's clock may have been corrected since
        return waited <= MEMORY && !(await arrives(payment, waited));
      };
      const late = await Promise.all(arrivingOf(kind).map(isLate));
      return late.includes(true) ? '上一笔订单已支付，尚未到账' : undefined;
    },
    /** Whether this page is waiting for the result of an order. */
    awaits: ({ orderNo }: OrderNumbers) => own.current.has(orderNo),
    settlePaid,
    inquire,
    /** Starts a payment. Resolves when the wallet has answered; with the host at once, because it may never answer. */
    async take(order: OpenPayment, payMethod: number) {
      const payment = { ...order, askedAt: platformTime(), doubtSince: undefined };
      lastAsked[kind] = payment;
      await setOpen(kind, payment); // the system may close this app while the user pays in another one
      own.current.add(payment.orderNo);
      if (payMethod === payBy.wallet) await hear(payment, isTaken(payFromWallet?.(payment)));
      else void hear(payment, appPay(payMethod, payment.orderNo));
    },
  };
}

/** Shows the result in place of the message that it is unknown, which would keep it from showing. */
function endDoubt(words: string) {
  toast.hide();
  toast.middle(words);
}

const pause = (time: number) => new Promise((resume) => setTimeout(resume, time));

/** Whether the wallet has paid: false if it has refused. Without an answer nobody knows, so that error is thrown. */
async function isTaken(payment: Promise<unknown> | undefined) {
  try {
    await payment;
    return payment !== undefined;
  } catch (error) {
    if (error instanceof RequestError && error.isRefusal) return false;
    throw error;
  }
}
