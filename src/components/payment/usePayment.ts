import { useEffect, useRef } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { useReturn } from '#/components/navigation/useReturn';
import { type Course, useAction } from '#/components/requests/useAction';
import { useAnswers } from '#/components/requests/useAnswers';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';
import { appPay } from '#/services/host';
import { quietly } from '#/services/pageRequests';
import { fail, LostAnswer, RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { type OpenPayment, type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { userStore } from '#/store/userStore';
import { payBy } from '#/utils/codeTables';
import { getRemainTime } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import { ARRIVAL, nextStep, type PaymentStatus } from './nextStep';

type Options = {
  /** What is sold, by one word: the same on every page that sells it. */
  kind: string;
  /** Asks the platform how it calls an order. */
  statusOf: (orderId: Id) => Promise<PaymentStatus>;
  /** Pays from the school's wallet, where that is chosen. */
  payFromWallet?: (order: OrderNumbers) => Promise<unknown>;
  /** What is said meanwhile. */
  busy?: string;
} & Outcome;

/** The page follows either by itself, too: all that is on show is asked again. */
export type Outcome = {
  /** What follows once the order has been paid. */
  onPaid: (order: OrderNumbers) => void;
  /** What follows where the user has not paid after all. */
  onUnpaid?: (order: OrderNumbers) => void;
  /** What follows an offline transfer, where one can be chosen: its order is made, and waits for whoever finds the money. */
  transfer?: Omit<Course<OrderNumbers>, 'creates'>;
};

/** Two equal ones are one purchase. `price` is in fen. `payMethod`: one of `payBy`. */
export type Purchase = { contents: object; price: number; payMethod: number };

/** Creates the order, or is one that exists. False: none is made after all, and the user knows why. */
export type OrderSource = OrderNumbers | (() => Promise<OrderNumbers | false>);

/** How long the host's answer may take, in ms, once the user is back from paying. */
const ANSWER = 1000;
const PAID = '该订单已支付，请勿重复支付';
const DOUBT = '支付结果确认中，请勿重复支付';

/** Kinds of which an order is being made: another page that sells the same doesn't see it yet. */
const ordering = new Set<string>();

/** Stands for a transfer whose answer was lost, also where the page is opened anew. */
const transferOf = (kind: string) => (transfers[kind] ??= {});
const transfers: Record<string, object> = {};

/**
 * Sells something: makes an order and has it paid. One purchase is one order, whichever page pays it, also after the app
 * was closed. What the host says of a payment holds at once. Where it fails or says nothing, the platform is asked, and
 * nothing else of the kind is sold until that is sure.
 */
export function usePayment({ kind, statusOf, payFromWallet, busy = '支付中...', onPaid, onUnpaid, transfer }: Options) {
  const child = userStore((user) => user.studentId);
  const { openOf, setOpen, isPaid, addPaid } = usePaymentStore();
  const { send } = useSender();
  const answers = useAnswers();
  const page = usePage();

  /** The orders that this page waits for: of any other it only says that it is paid. */
  const own = useRef(new Set<string>());
  /** What the host was asked for last, until it answers. */
  const asked = useRef<OpenPayment>(undefined);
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
  const look = (payment: OpenPayment) => ask(payment).catch(() => undefined);

  /** The platform may hear of a payment later than the host: what is on show is asked again once it has. */
  const catchUp = async (payment: OpenPayment) => {
    for (let waited = 0; waited < ARRIVAL && (await look(payment)) !== 'paid'; waited += 1000) await pause(1000);
    void answers.callBack();
  };

  /**
   * The first who says so counts, on each page that has had it paid. Where the user has left, the next page to sell
   * something finds it, and tells.
   */
  const settlePaid = (payment: OpenPayment) => {
    const isOpen = openOf(kind)?.orderNo === payment.orderNo;
    const isOwn = own.current.delete(payment.orderNo);
    if (isLeft.current || !(isOpen || isOwn)) return;
    if (isOpen) void setOpen(kind, undefined);
    void catchUp(payment);
    if (isOwn) page.goOn(() => onPaid(payment));
    else toast.middle(PAID);
  };

  /** The host's no: of the last time that it was asked, and not once the platform has said so. */
  const settleUnpaid = (payment: OpenPayment) => {
    const open = openOf(kind);
    if (asked.current !== payment || open?.orderNo !== payment.orderNo || open.doubtSince === 0) return;
    void setOpen(kind, { ...payment, doubtSince: 0 });
    if (isLeft.current) return;
    void answers.callBack();
    page.goOn(() => onUnpaid?.(payment));
  };

  /** Finds out what has come of a payment of which the host tells nothing; it may do so within `patience` ms. */
  const inquire = async (payment: OpenPayment, patience = 0) => {
    if (openOf(kind) !== payment) return; // it is known by now, or has begun anew
    const doubted = { ...payment, doubtSince: platformTime() };
    void setOpen(kind, doubted);
    const isOpen = () => openOf(kind) === doubted;

    await pause(patience);
    if (!isOpen()) return;
    if ((await look(payment)) === 'paid') return settlePaid(payment);
    if (!isOpen()) return;
    if (!isLeft.current) toast.middle(DOUBT);
    await pause(ARRIVAL);
    if (!isOpen()) return;
    const status = await look(payment);
    if (status === 'paid') return settlePaid(payment);
    if (status === undefined || !isOpen()) return;
    void setOpen(kind, { ...payment, doubtSince: 0 });
    if (!isLeft.current) toast.middle('支付失败');
  };

  const take = async (payment: OpenPayment, payMethod: number) => {
    asked.current = payment;
    try {
      const hasPaid = await (payMethod === payBy.wallet
        ? isTaken(payFromWallet?.(payment))
        : appPay(payMethod, payment.orderNo));
      if (!hasPaid) return settleUnpaid(payment);
      void addPaid(kind, payment.orderId);
      settlePaid(payment);
    } catch {
      void inquire(payment);
    } finally {
      if (asked.current === payment) asked.current = undefined;
    }
  };
  useReturn(() => asked.current && void inquire(asked.current, ANSWER));

  /** The host knows first: the platform may call an order unpaid that has just been paid. */
  const statusNow = (order: OrderNumbers) => (isPaid(kind, order.orderId) ? 'paid' : ask(order).catch(fail));

  /** The order to pay now, and the purchase that it was made for; nothing where there is none, which the user has been told. */
  const orderFor = async (purchase: string, source: OrderSource) => {
    await usePaymentStore.readBack().catch(() => {});
    const open = openOf(kind);
    if (open) {
      const isSame =
        'orderId' in source
          ? String(source.orderId) === String(open.orderId)
          : // An order whose time has run out would fail at the cashier for ever.
            open.purchase === purchase && getRemainTime(open.orderedAt) > 0;
      const step = nextStep(open, await statusNow(open), isSame, platformTime());
      if (step === 'payAgain') return open;
      if (step === 'isPaid') return void settlePaid(open);
      if (step === 'inquire') return void inquire(open);
      if (step === 'wait') return void toast.middle(DOUBT);
    }
    if (typeof source !== 'function') {
      // It may have been paid, or cancelled, on another phone.
      const status = await statusNow(source);
      if (status !== 'unpaid') {
        void answers.callBack();
        return void toast.middle(status === 'paid' ? PAID : '该订单已关闭，无法支付');
      }
    }
    const order = typeof source === 'function' ? await source() : source;
    if (order === false) return undefined;
    if (order?.orderId && order.orderNo) {
      return { orderId: order.orderId, orderNo: order.orderNo, purchase, orderedAt: platformTime() };
    }
    return void toast.middle('订单创建失败');
  };

  const begin = async ({ payMethod, ...rest }: Purchase, source: OrderSource) => {
    const purchase = JSON.stringify([child, rest, payMethod]);
    if (ordering.has(kind)) {
      toast.middle(DOUBT);
      return false;
    }
    ordering.add(kind);
    toast.loading(busy);
    let isLost = false;
    try {
      const order = await orderFor(purchase, source);
      if (!order) return false;
      const payment = { ...order, doubtSince: undefined };
      await setOpen(kind, payment); // the app may be closed as soon as another one takes the money
      own.current.add(payment.orderNo);
      const taking = take(payment, payMethod);
      if (payMethod === payBy.wallet) await taking; // a host may never answer: the page is free once it has been asked
      return true;
    } catch (error) {
      isLost = error instanceof LostAnswer;
      throw error;
    } finally {
      ordering.delete(kind);
      toast.hide();
      if (isLost) toast.middle('支付失败'); // an order without an answer costs nothing
    }
  };
  // An order that is made changes nothing on show: what comes of it does.
  const paying = useAction(begin, { mends: () => {} });

  const transferring = useAction((create: () => Promise<OrderNumbers | false>) => create(), {
    ...transfer,
    creates: transferOf(kind),
  });

  return {
    pay: (purchase: Purchase, source: OrderSource) =>
      purchase.payMethod === payBy.transfer && typeof source === 'function'
        ? transferring.run(source)
        : paying.run(purchase, source),
    isBusy: paying.isBusy || transferring.isBusy,
  };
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
