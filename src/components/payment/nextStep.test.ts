import { expect, test } from 'vitest';
import { nextStep } from './nextStep';

const declined = { orderId: 1, orderNo: '1', purchase: 'a year', orderedAt: 90_000 };
const begun = { ...declined, askedAt: 95_000 };
const open = { ...begun, doubtSince: 100_000 };

test.each([
  ['is paid after all', open, 'paid', true, 101_000, 'isPaid'],
  ['is the one that is wanted', open, 'unpaid', true, 101_000, 'payAgain'],
  ['may still arrive, and another one is wanted', open, 'unpaid', false, 104_999, 'wait'],
  ['can no longer arrive', open, 'unpaid', false, 105_000, 'order'],
  ['was declined by the host', declined, 'unpaid', false, 101_000, 'order'],
  ['is at the cashier still, and another one is wanted', begun, 'unpaid', false, 900_000, 'inquire'],
  ['was cancelled', declined, 'closed', true, 101_000, 'order'],
  ['is not known to the platform yet', open, 'closed', true, 101_000, 'wait'],
] as const)('an earlier order that %s', (_, payment, status, isSame, now, step) => {
  expect(nextStep(payment, status, isSame, now)).toBe(step);
});
