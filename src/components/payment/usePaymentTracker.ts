import { useRef } from 'react';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useProgress } from '#/components/requests/useProgress';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';
import { quietly } from '#/services/pageRequests';
import { RequestError } from '#/services/requestClient';
import { isExpired, isSameOrder, type Payment, usePaymentStore } from '#/store/usePaymentStore';
import { platformTime } from '#/utils/platformTime';
import { ARRIVAL, applyEvent, type PaymentEvent } from './paymentSteps';
import type { Options } from './usePayment';

export const IN_DOUBT = '支付结果确认中，请勿重复支付';

/** What the user reads if the money hasn't arrived in time. After `leave` that is no failure: the cashier may still be open. */
const stillUnpaid = { leave: '订单尚未支付', fail: '支付失败' };

/**
 * Keeps what is known of each payment up to date, for all pages together. `onNews` is called on the page that is the first to hear
 * of a payment from the platform.
 */
export function usePaymentTracker(
  { kind, statusOf }: Pick<Options, 'kind' | 'statusOf'>,
  onNews: (payment: Payment) => unknown,
) {
  const { paymentsOf, setPayment } = usePaymentStore();
  const { send } = useSender();
  const answers = useAnswerCache();

  /** The payment whose result the user hasn't been told in time, because the platform couldn't be reached. */
  const overdue = useRef<{ payment: Payment; messageIfUnpaid: string }>(undefined);

  const latestOf = (payment: Payment) => paymentsOf(kind).find((one) => isSameOrder(one, payment)) ?? payment;

  /** Stores what an event changes. Returns whether it has changed anything. */
  const record = (payment: Payment, event: PaymentEvent) => {
    const before = latestOf(payment);
    const next = applyEvent(before, event, platformTime());
    if (!next || !paymentsOf(kind).includes(before)) return false; // nobody has tried to pay this order here
    void setPayment(next);
    return true;
  };

  /**
   * Asks the platform for the status of an order. The user reads a message if only the platform knows that it is paid, or if its
   * result is overdue. `isQuiet`: no message, for the pay button, which itself reacts to the status.
   */
  const check = async (payment: Payment, { isQuiet = false } = {}) => {
    const status = await quietly(() => send(() => statusOf(payment.orderId))).catch((error) => {
      // If the platform refuses, it doesn't know the order any more, and nobody can pay it.
      if (error instanceof RequestError && error.isRefusal) return 'closed' as const;
      throw error;
    });
    if (status === 'paid') {
      if (record(payment, 'discover') && !isQuiet) onNews(payment);
      if (latestOf(payment).state === 'arriving') await answers.reloadAll();
      record(payment, 'arrive');
    } else if (overdue.current?.payment === latestOf(payment)) {
      if (!isQuiet) replaceToast(overdue.current.messageIfUnpaid);
      overdue.current = undefined;
    }
    return status;
  };

  // If the money arrives late, or the app was closed at the cashier, only the platform knows of the payment.
  const awaited = () =>
    paymentsOf(kind).filter(
      ({ state, since }) => ['returned', 'inDoubt', 'arriving'].includes(state) && !isExpired(since, platformTime()),
    );
  useProgress(awaited().length > 0, () => Promise.allSettled(awaited().map((payment) => check(payment))));

  /**
   * Asks every second, until the platform knows of the payment or has had time to learn of it. Returns the last status; undefined if
   * the platform can't be reached.
   */
  const waitForArrival = async (payment: Payment) => {
    const { since } = latestOf(payment);
    for (;;) {
      const status = await check(payment).catch(() => undefined);
      if (status === 'paid' || Math.abs(platformTime() - since) >= ARRIVAL) return status;
      await new Promise((resume) => setTimeout(resume, 1000));
    }
  };

  return {
    latestOf,
    record,
    check,
    waitForArrival,
    /** Asks the user to wait for the result of a payment that nobody has reported, and tells it. */
    async waitForResult(payment: Payment, event: keyof typeof stillUnpaid) {
      if (!record(payment, event)) return;
      const doubted = latestOf(payment);
      const isInDoubt = () => latestOf(payment) === doubted;
      await check(payment).catch(() => undefined);
      if (isInDoubt()) toast.middle(IN_DOUBT);
      const status = await waitForArrival(payment);
      if (!isInDoubt()) return;
      if (status) replaceToast(stillUnpaid[event]);
      else overdue.current = { payment: doubted, messageIfUnpaid: stillUnpaid[event] };
    },
  };
}

/** Shows a message in place of the current one, which would keep it from showing. */
export function replaceToast(words: string) {
  toast.hide();
  toast.middle(words);
}
