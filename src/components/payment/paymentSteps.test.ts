import { expect, test } from 'vitest';
import type { Payment } from '#/store/usePaymentStore';
import { applyEvent, type PaymentEvent } from './paymentSteps';

const order: Payment = {
  kind: 'topUp',
  orderId: 1,
  orderNo: '1',
  things: '',
  purchase: '',
  orderedAt: 0,
  state: 'unpaid',
  since: 0,
  attempts: 0,
};

test.each<[string, PaymentEvent[], Payment['state']]>([
  ['the host says that the order is paid, and so does the platform', ['pay', 'reportPaid', 'arrive'], 'arrived'],
  ['the user cancels at the cashier', ['pay', 'reportUnpaid'], 'unpaid'],
  ['the user comes back after the host has answered', ['pay', 'reportUnpaid', 'resume', 'leave', 'arrive'], 'unpaid'],
  ['the user pays in another app, and the host says nothing', ['pay', 'resume', 'leave'], 'inDoubt'],
  ['the money arrives two minutes late', ['pay', 'leave', 'discover', 'arrive'], 'arrived'],
  ['the money arrives while the user is paying once more', ['pay', 'leave', 'pay', 'discover'], 'atCashier'],
  ['the host fails, after the user was asked to wait', ['pay', 'leave', 'fail'], 'inDoubt'],
  ['the host refuses both attempts', ['pay', 'leave', 'pay', 'reportUnpaid', 'reportUnpaid'], 'unpaid'],
  [
    'the host refuses the second attempt, but the first may have paid',
    ['pay', 'leave', 'pay', 'reportUnpaid', 'fail'],
    'inDoubt',
  ],
  [
    'the host refuses the second attempt, because the first has paid',
    ['pay', 'leave', 'pay', 'reportPaid', 'reportUnpaid'],
    'arriving',
  ],
  ['the user wants to pay for what is paid already', ['pay', 'reportPaid', 'arrive', 'pay'], 'arrived'],
])('if %s, the steps %j lead to the state "%s"', (_, events, state) => {
  let payment = order;
  for (const event of events) payment = applyEvent(payment, event, 0) ?? payment;
  expect(payment.state).toBe(state);
});
