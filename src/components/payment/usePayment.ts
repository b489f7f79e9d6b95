import { useEffect, useRef } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { useReturn } from '#/components/navigation/useReturn';
import { useAction } from '#/components/requests/useAction';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';
import { appPay } from '#/services/host';
import { LostAnswer, RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { type OpenPayment, type OrderNumbers, usePaymentStore } from '#/store/usePaymentStore';
import { userStore } from '#/store/userStore';
import { platformTime } from '#/utils/platformTime';
import { ARRIVAL, nextStep, type PaymentStatus } from './nextStep';

type Options = {
  /** What is sold, by one word: the same on every page that sells it. */
  kind: string;
  /** Asks the platform how it calls an order. */
  statusOf: (orderId: Id) => Promise<PaymentStatus>;
  /** Pays from the school's wallet, for pay method 4. */
  payFromWallet?: (order: OrderNumbers) => Promise<unknown>;
  /** What follows once the order has been paid. */
  onPaid: (order: OrderNumbers) => void;
  /** What follows where the user has not paid after all. */
  onUnpaid?: (order: OrderNumbers) => void;
};

/** Two equal ones are one purchase. `price` is in fen. `payMethod`: 1 WeChat Pay, 2 Alipay, 4 the school's wallet. */
type Purchase = { contents: object; price: number; payMethod: number };

const WALLET = 4;
/** How long the host's answer may take, in ms, once the user is back from paying. */
const ANSWER = 1000;
const DOUBT = '支付结果确认中，请勿重复支付';

/**
 * Sells something: makes an order and has it paid. One purchase is one order, whichever page pays it, also after the app
 * was closed. What the host says of a payment holds at once. Where it fails or says nothing, the platform is asked, and
 * nothing else is sold until that is sure.
 */
export function usePayment({ kind, statusOf, payFromWallet, onPaid, onUnpaid }: Options) {
  const child = userStore((user) => user.studentId);
  const { setOpen } = usePaymentStore();
  const { send } = useSender();
  const page = usePage();
  const openNow = () => usePaymentStore.getState().open[kind];

  /** The orders that this page has had paid: of any other it only says that it is. */
  const own = useRef(new Set<string>());
  /** The host has been asked, and has not answered. */
  const unanswered = useRef<OpenPayment>(undefined);
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  /** The first word on an order counts, whoever says it. */
  const settle = (payment: OpenPayment, isPaid: boolean) => {
    const open = openNow();
    if (open?.orderNo !== payment.orderNo || (!isPaid && open.doubtSince === 0)) return;
    setOpen(kind, isPaid ? undefined : { ...payment, doubtSince: 0 });
    if (!isLeft.current) page.goOn(() => (isPaid ? onPaid : onUnpaid)?.(payment));
  };

  /** Finds out what has come of a payment of which the host tells nothing. */
  const inquire = async (payment: OpenPayment) => {
    const ask = () => send(() => statusOf(payment.orderId)).catch(() => undefined);
    if (openNow()?.orderNo !== payment.orderNo) return;
    setOpen(kind, { ...payment, doubtSince: platformTime() });
    if ((await ask()) === 'paid') return settle(payment, true);
    toast.middle(DOUBT);
    await new Promise((resume) => setTimeout(resume, ARRIVAL));
    const status = await ask();
    if (status === 'paid') return settle(payment, true);
    if (status === undefined || openNow()?.orderNo !== payment.orderNo) return;
    setOpen(kind, { ...payment, doubtSince: 0 });
    if (!isLeft.current) toast.middle('支付失败');
  };

  const take = async (payment: OpenPayment, payMethod: number) => {
    unanswered.current = payment;
    try {
      const isPaid = await (payMethod === WALLET
        ? isTaken(payFromWallet?.(payment))
        : appPay(payMethod, payment.orderNo));
      settle(payment, Boolean(isPaid));
    } catch {
      void inquire(payment);
    } finally {
      if (unanswered.current === payment) unanswered.current = undefined;
    }
  };
  useReturn(() => {
    const payment = unanswered.current;
    if (payment) setTimeout(() => unanswered.current === payment && void inquire(payment), ANSWER);
  });

  /** The order to pay now; nothing where there is none. */
  const orderFor = async (purchase: string, make: OrderNumbers | (() => Promise<OrderNumbers>)) => {
    await usePaymentStore.readBack().catch(() => {});
    const open = openNow();
    if (open) {
      const isSame = open.purchase === purchase || ('orderNo' in make && make.orderNo === open.orderNo);
      const step = nextStep(open, await statusOf(open.orderId), isSame, platformTime());
      if (step === 'payAgain') return open;
      if (step === 'isPaid') {
        if (own.current.has(open.orderNo)) return void settle(open, true);
        setOpen(kind, undefined);
        return void toast.middle('该订单已支付，请勿重复支付');
      }
      if (step === 'wait') return void toast.middle(DOUBT);
    }
    const order = typeof make === 'function' ? await make() : make;
    if (order?.orderNo) return order;
    return void toast.middle('订单创建失败');
  };

  const begin = async ({ payMethod, ...rest }: Purchase, make: OrderNumbers | (() => Promise<OrderNumbers>)) => {
    const purchase = JSON.stringify([child, rest, payMethod]);
    toast.loading('支付中...');
    let isLost = false;
    try {
      const order = await orderFor(purchase, make);
      if (!order) return false;
      const { orderId, orderNo } = order;
      const payment = { orderId, orderNo, purchase, doubtSince: platformTime() };
      setOpen(kind, payment);
      own.current.add(orderNo);
      void take(payment, payMethod); // which may never end: the page is free
      return true;
    } catch (error) {
      isLost = error instanceof LostAnswer;
      throw error;
    } finally {
      toast.hide();
      if (isLost) toast.middle('支付失败'); // an order without an answer costs nothing
    }
  };
  const paying = useAction(begin);

  return {
    /** `make` creates the order, or is one that exists. */
    pay: paying.run,
    isBusy: paying.isBusy,
  };
}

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
