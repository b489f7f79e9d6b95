import { expect, test } from 'vitest';
import type { Payment } from '#/store/usePaymentStore';
import { UNKNOWN } from './consent';
import { canBeReused, mustBeChecked, reactionTo } from './earlierOrder';
import { shownStatus } from './paymentStatus';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const NOW = 100 * DAY;

const wanted: Payment = {
  kind: 'parent',
  orderId: 2,
  orderNo: '2',
  things: 'a year',
  purchase: 'a year for ¥99',
  orderedAt: NOW,
  state: 'unpaid',
  since: NOW,
  attempts: 0,
};
const orders = {
  'the wanted order': wanted,
  'an order for the same things': { ...wanted, orderId: 1, purchase: 'a year for ¥89' },
  'another order': { ...wanted, orderId: 1, things: 'a month', purchase: 'a month for ¥9' },
};

const wait = 'wait';
const pay = 'pay';
const paid = { ask: '上一笔订单已支付' };
const late = { ask: '上一笔订单已支付，尚未到账' };
const unreported = { ask: '上一笔订单的支付结果尚未确认' };
const unknown = { ask: UNKNOWN };

test.each([
  ['the wanted order', 'unpaid', DAY, 'unpaid', pay],
  ['the wanted order', 'atCashier', MINUTE, 'unpaid', pay],
  ['the wanted order', 'inDoubt', MINUTE, UNKNOWN, pay],
  ['the wanted order', 'inDoubt', 0, 'closed', wait], // it has expired, but may just have been paid
  ['the wanted order', 'unpaid', MINUTE, 'closed', undefined],
  ['the wanted order', 'inDoubt', MINUTE, 'paid', paid],
  ['the wanted order', 'arriving', MINUTE, UNKNOWN, unknown],
  ['another order', 'atCashier', 30 * MINUTE, 'unpaid', wait],
  ['another order', 'returned', 31 * MINUTE, 'unpaid', unreported],
  ['another order', 'inDoubt', 4999, 'unpaid', wait],
  ['another order', 'inDoubt', 5000, 'unpaid', unreported],
  ['another order', 'inDoubt', -DAY / 2, 'unpaid', unreported], // the clock of the phone has been corrected since
  ['another order', 'inDoubt', MINUTE, 'closed', unreported], // paid in the last minutes before it expired, or even later
  ['another order', 'inDoubt', DAY, 'unpaid', undefined],
  ['another order', 'inDoubt', MINUTE, 'paid', paid],
  ['another order', 'inDoubt', MINUTE, 'refunded', undefined],
  ['another order', 'inDoubt', MINUTE, UNKNOWN, unknown],
  ['another order', 'arriving', 6 * DAY, 'unpaid', late],
  ['another order', 'arriving', MINUTE, 'closed', late], // expired before the platform knew of the payment
  ['another order', 'arriving', MINUTE, 'paid', undefined],
  ['an order for the same things', 'unpaid', MINUTE, 'paid', paid], // on another phone, or the host was wrong
  ['an order for the same things', 'unpaid', MINUTE, 'unpaid', undefined],
  ['an order for the same things', 'unpaid', MINUTE, UNKNOWN, undefined],
  ['an order for the same things', 'arrived', DAY, 'paid', paid],
  ['an order for the same things', 'transferred', DAY, 'unpaid', { ask: '上一笔转账尚未审核' }],
  ['an order for the same things', 'transferred', DAY, 'paid', undefined],
] as const)(
  '%s that has been "%s" for %i ms, and is "%s" on the platform, leads to %j',
  (which, state, age, status, reaction) => {
    const order = { ...orders[which], state, since: NOW - age };
    expect(mustBeChecked(order, wanted)).toBe(true);
    expect(reactionTo(order, status, wanted, NOW)).toEqual(reaction);
  },
);

test('the same things can be bought again without a question after the page has reacted to their payment', () => {
  const order = { ...orders['an order for the same things'], state: 'arrived', isPageTold: true } as const;
  expect(reactionTo(order, 'paid', wanted, NOW)).toBeUndefined();
});

test('an order is paid in place of a new one for half an hour, and only if price and payment method are the same', () => {
  const isReplaced = (order: Payment, age: number) => canBeReused({ ...order, orderedAt: NOW - age }, wanted);
  expect([isReplaced(wanted, 30 * MINUTE), isReplaced(wanted, 31 * MINUTE)]).toEqual([true, false]);
  expect(isReplaced(orders['an order for the same things'], 0)).toBe(false);
  expect(isReplaced({ ...wanted, state: 'arriving' }, 0)).toBe(false);
});

test('until the platform knows of a payment, the order is shown as paid, even if it has expired, but not if it is refunded', () => {
  expect([0, 1, 2, 3].map((code) => shownStatus(code, true))).toEqual([1, 1, 2, 1]);
  expect([0, 1, 2, 3].map((code) => shownStatus(code, false))).toEqual([0, 1, 2, 3]);
});
