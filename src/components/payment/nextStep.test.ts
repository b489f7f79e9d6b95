import { expect, test } from 'vitest';
import { attemptWarning, nextStep, shownStatus } from './nextStep';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const declined = { orderId: 1, orderNo: '1', things: 'a year', purchase: 'a year for ¥99', orderedAt: 90_000 };
const begun = { ...declined, askedAt: 95_000 };
const doubted = { ...begun, doubtSince: 100_000 };
const doubtedLater = { ...begun, doubtSince: HOUR };

const same = { isReusable: true, isForSameThings: true, isTriedHere: false };
const cheaper = { ...same, isReusable: false };
const triedHere = { ...cheaper, isTriedHere: true };
const other = { isReusable: false, isForSameThings: false, isTriedHere: false };

test.each([
  ['has been paid in the meantime', doubted, 'paid', same, 101_000, 'tellPaid'],
  ['is for the same at another price, and has been paid', doubted, 'paid', cheaper, 101_000 + DAY, 'tellPaid'],
  ['is for something else, and has been paid', doubted, 'paid', other, 101_000, 'payOther'],
  ['is for the same, but was paid a month ago', doubted, 'paid', same, 101_000 + 30 * DAY, 'payOther'],
  ['is for the same, and is unpaid', doubted, 'unpaid', same, 101_000, 'payEarlier'],
  ['is for something else, and may just have been paid', doubted, 'unpaid', other, 104_999, 'inquire'],
  ['is for something else, and counts as unpaid by now', doubted, 'unpaid', other, 105_000, 'payOther'],
  ['was declined by the host', declined, 'unpaid', other, 101_000, 'payOther'],
  ['is for something else, and may still be at the cashier', begun, 'unpaid', other, 95_000 + 30 * MINUTE, 'inquire'],
  ['has expired, but may just have been paid', doubtedLater, 'closed', same, HOUR + 4999, 'inquire'],
  ['was left at the cashier yesterday', begun, 'closed', same, 95_000 + DAY, 'payOther'],
  ['has expired, but was tried on the same page', begun, 'closed', triedHere, 95_000 + HOUR, 'inquire'],
  ['was tried on the same page, declined, and has expired', declined, 'closed', triedHere, 95_000 + HOUR, 'payOther'],
  ['was cancelled', declined, 'closed', same, 101_000, 'payOther'],
  ['is closed on the platform, but may just have been paid', doubted, 'closed', same, 101_000, 'inquire'],
  ['may still be at the cashier, while the platform fails', begun, undefined, same, 96_000, 'payEarlier'],
  ['is for something else, while the platform fails', begun, undefined, other, 96_000, 'payOther'],
] as const)('what the pay button does after an earlier order that %s', (_, payment, status, relation, now, step) => {
  expect(nextStep(payment, status, relation, now)).toBe(step);
});

const LATE = '上一笔订单已支付，尚未到账';
const UNREPORTED = '上一笔订单的支付结果尚未确认';
const UNKNOWN = '暂时无法确认是否已购买';

test.each([
  ['paid', 'unpaid', LATE],
  ['paid', 'closed', LATE], // expired before the platform knew of the payment
  ['paid', 'paid', undefined],
  ['paid', 'refunded', undefined],
  ['paid', undefined, UNKNOWN],
  ['nothing', 'unpaid', UNREPORTED],
  ['nothing', 'paid', '上一笔订单已支付'],
  ['nothing', 'closed', UNREPORTED], // paid in the last minutes before it expired, or even later
  ['nothing', 'refunded', undefined],
  ['nothing', undefined, UNKNOWN],
] as const)(
  'the question about an order of which the host has reported %s, and the platform %s: %s',
  (host, status, question) => {
    const attempt = { askedAt: 0, paidAt: host === 'paid' ? MINUTE : undefined };
    expect(attemptWarning(attempt, status, HOUR)).toBe(question);
  },
);

test.each(['unpaid', 'closed'] as const)(
  'an order that the platform still calls %s a day later was not paid, unless the host has called it paid',
  (status) => {
    expect(attemptWarning({ askedAt: 0 }, status, DAY)).toBeUndefined();
    expect(attemptWarning({ askedAt: 0, paidAt: MINUTE }, status, DAY)).toBe(LATE);
  },
);

test.each([
  ['unpaid', '上一笔转账尚未审核'],
  ['paid', undefined],
  ['closed', undefined],
] as const)('the question about a transfer whose order the platform calls %s: %s', (status, question) => {
  expect(attemptWarning({ askedAt: 0, transferFor: 'a year' }, status, DAY)).toBe(question);
});

test('until the platform knows of a payment, the order is shown as paid, even if it has expired, but not if it is refunded', () => {
  expect([0, 1, 2, 3].map((code) => shownStatus(code, true))).toEqual([1, 1, 2, 1]);
  expect([0, 1, 2, 3].map((code) => shownStatus(code, false))).toEqual([0, 1, 2, 3]);
});
