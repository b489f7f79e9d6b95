import { expect, test } from 'vitest';
import { nextStep } from './nextStep';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const declined = { orderId: 1, orderNo: '1', things: 'a year', purchase: 'a year for ¥99', orderedAt: 90_000 };
const begun = { ...declined, askedAt: 95_000 };
const open = { ...begun, doubtSince: 100_000 };

const same = { isSame: true, isConcerned: true, isAwaited: false };
const cheaper = { ...same, isSame: false };
const awaited = { ...cheaper, isAwaited: true };
const other = { isSame: false, isConcerned: false, isAwaited: false };

test.each([
  ['is paid after all', open, 'paid', same, 101_000, 'isPaid'],
  ['is paid, when the same is wanted at another price', open, 'paid', cheaper, 101_000 + DAY, 'isPaid'],
  ['is paid, when something else is wanted', open, 'paid', other, 101_000, 'order'],
  ['was paid a month ago, when the same is due again', open, 'paid', same, 101_000 + 30 * DAY, 'order'],
  ['is the one that is wanted', open, 'unpaid', same, 101_000, 'payAgain'],
  ['may still arrive, and another one is wanted', open, 'unpaid', other, 104_999, 'inquire'],
  ['can no longer arrive', open, 'unpaid', other, 105_000, 'order'],
  ['nobody has told of, when the same is wanted in another way', open, 'unpaid', cheaper, 105_000, 'ask'],
  ['nobody has ever told of', { ...declined, isUntold: true }, 'unpaid', cheaper, 200_000, 'ask'],
  ['nobody had told of a month ago', { ...declined, isUntold: true }, 'unpaid', cheaper, 30 * DAY, 'order'],
  ['was declined by the host', declined, 'unpaid', other, 101_000, 'order'],
  ['is at the cashier still, and another one is wanted', begun, 'unpaid', other, 95_000 + 30 * MINUTE, 'inquire'],
  ['may have been paid after an hour', { ...open, doubtSince: HOUR }, 'closed', same, HOUR + 4999, 'inquire'],
  ['was left at the cashier yesterday', begun, 'closed', same, 95_000 + DAY, 'order'],
  ['the page awaits, whose user has just come back', begun, 'closed', awaited, 95_000 + HOUR, 'inquire'],
  ['the page has heard was declined', declined, 'closed', awaited, 95_000 + HOUR, 'order'],
  ['was cancelled', declined, 'closed', same, 101_000, 'order'],
  ['is not known to the platform yet', open, 'closed', same, 101_000, 'inquire'],
] as const)('what the pay button does after an earlier order that %s', (_, payment, status, likeness, now, step) => {
  expect(nextStep(payment, status, likeness, now)).toBe(step);
});
