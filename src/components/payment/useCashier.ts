import { useEffect, useRef } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { useReturn } from '#/components/navigation/useReturn';
import { useAnswers } from '#/components/requests/useAnswers';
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
  /** Asks the platform how it calls an order. */
  statusOf: (orderId: Id) => Promise<PaymentStatus>;
  /** Pays from the school's wallet, where that can be chosen. */
  payFromWallet?: (order: OrderNumbers) => Promise<unknown>;
  /** What follows once the order has been paid. The page follows by itself, too: all that is on show is asked again. */
  onPaid: (order: OrderNumbers) => void;
  /** What follows where the user has not paid after all. */
  onUnpaid?: (order: OrderNumbers) => void;
};

export const DOUBT = '支付结果确认中，请勿重复支付';
const FAILED = '支付失败';

/** What was to be paid last, of each kind: on whichever page, and whatever the clock says. */
const lastAsked: Record<string, OpenPayment> = {};

/** How long the host's answer may take, in ms, once the user is back from paying. */
const ANSWER = 1000;

/**
 * Has an order paid, and finds out what has come of it. What the host or the wallet says holds at once; where they fail or
 * say nothing, the platform is asked. Pages sell by `usePayment`.
 */
export function useCashier({ kind, statusOf, payFromWallet, onPaid, onUnpaid }: CashierOptions) {
  const { openOf, setOpen, isPaid, addPaid, arrivingOf, setArriving } = usePaymentStore();
  const { send } = useSender();
  const answers = useAnswers();
  const page = usePage();

  /** The orders that this page waits for: of any other it only says that it is paid. */
  const own = useRef(new Set<string>());
  /** Those of which it asks what has become of them. */
  const doubts = useRef(new WeakSet<OpenPayment>());
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  /** An order that the platform doesn't know any more can't be paid. */
  const ask = ({ orderId }: OrderNumbers) =>
    quietly(() => send(() => statusOf(orderId))).catch((error) => {
      if (error instanceof RequestError && error.isRefusal) return 'closed' as const;
      throw error;
    });
  const look = (order: OrderNumbers) => ask(order).catch(() => undefined);

  /** Whether the platform hears of a payment in the time that one may take to get there, of which `waited` ms have gone. */
  const arrives = async (order: OrderNumbers, waited = 0) => {
    const end = performance.now() + ARRIVAL - waited;
    while ((await look(order)) !== 'paid') {
      if (performance.now() >= end) return false;
      await pause(1000);
    }
    void setArriving(kind, order.orderId, undefined);
    return true;
  };
  /** The host may hear of a payment first: what is on show is asked again once the platform has. */
  const catchUp = async (payment: OpenPayment) => {
    await arrives(payment);
    void answers.readAgain();
  };

  /**
   * The first who says so counts, on each page that has had it paid. Where the user has left, the next page to sell
   * something finds it, and tells.
   */
  const settlePaid = (payment: OpenPayment) => {
    const isOpen = openOf(kind)?.orderNo === payment.orderNo;
    const isOwn = own.current.delete(payment.orderNo);
    if (!isOpen && !isOwn) return;
    void catchUp(payment);
    if (isLeft.current) return;
    if (isOpen) void setOpen(kind, undefined);
    toast.hide(); // what was said while nobody knew would keep this from being heard
    if (isOwn) page.goOn(() => onPaid(payment));
    else toast.middle('上一笔订单已支付，请勿重复支付');
  };

  /** Nobody has taken the money, as far as one can know: the next press may sell something else at once. */
  const giveBack = ({ askedAt, doubtSince, ...order }: OpenPayment) => void setOpen(kind, order);

  /** The host's no or failure counts for the last time that an order was to be paid, and not once it is known to be paid. */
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
    void answers.readAgain();
    if (isDoubted) endDoubt(FAILED); // also where a page says nothing to whoever has thought better
    page.goOn(() => onUnpaid?.(payment));
  };

  /**
   * Finds out what has come of a payment of which nobody tells, and asks until it knows: what is in doubt is followed by a
   * result as long as the page is open. `unpaid` is said where nobody has paid: while the host owes an answer, the user may
   * be back at the cashier.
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
  useReturn(async (isFromPage) => {
    const open = openOf(kind);
    if (!open?.askedAt || !own.current.has(open.orderNo) || doubts.current.has(open)) return;
    const payment = { ...open, doubtSince: platformTime() }; // it may have been paid a moment ago
    void setOpen(kind, payment);
    if (isFromPage) setTimeout(() => void inquire(payment), ANSWER);
    else if (await arrives(payment)) settlePaid(payment); // who hasn't paid may still stand at the cashier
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
      void setOpen(kind, payment); // whatever was found out before: the money may just have been taken
      void inquire(payment, FAILED);
    }
  };

  return {
    /** How an order stands. The host knows first: the platform may call one unpaid that has just been paid. */
    statusNow: async (order: OrderNumbers) => (isPaid(kind, order.orderId) ? 'paid' : ask(order).catch(fail)),
    /**
     * Ends when the platform knows of what has just been paid: until then it tells nobody what they have. Where that takes
     * long, or never happens, it returns so much in words.
     */
    async arrival() {
      const isLate = async (payment: ArrivingPayment) => {
        const waited = Math.abs(platformTime() - payment.paidAt); // a phone's clock may have been put right since
        return waited <= MEMORY && !(await arrives(payment, waited));
      };
      const late = await Promise.all(arrivingOf(kind).map(isLate));
      return late.includes(true) ? '上一笔订单已支付，尚未到账' : undefined;
    },
    /** Whether this page waits to hear of it. */
    awaits: ({ orderNo }: OrderNumbers) => own.current.has(orderNo),
    settlePaid,
    inquire,
    /** Ends once the host has been asked, which may never answer, or the wallet has paid. */
    async take(order: OpenPayment, payMethod: number) {
      const payment = { ...order, askedAt: platformTime(), doubtSince: undefined };
      lastAsked[kind] = payment;
      await setOpen(kind, payment); // the app may be closed as soon as another one takes the money
      own.current.add(payment.orderNo);
      if (payMethod === payBy.wallet) await hear(payment, isTaken(payFromWallet?.(payment)));
      else void hear(payment, appPay(payMethod, payment.orderNo));
    },
  };
}

/** The doubt itself would keep its end from being heard. */
function endDoubt(words: string) {
  toast.hide();
  toast.middle(words);
}

const pause = (time: number) => new Promise((resume) => setTimeout(resume, time));

/** A refusal of the wallet is a no; without an answer nobody knows. */
async function isTaken(payment: Promise<unknown> | undefined) {
  try {
    await payment;
    return payment !== undefined;
  } catch (error) {
    if (error instanceof RequestError && error.isRefusal) return false;
    throw error;
  }
}
