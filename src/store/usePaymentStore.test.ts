import { expect, test, vi } from 'vitest';
import { type Payment, usePaymentStore } from './usePaymentStore';
import { userStore } from './userStore';

const NOW = Date.UTC(2026, 10, 30, 10);

const device = vi.hoisted(() => ({ stored: {} as object }));
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: async (key: string) =>
      key.includes('app-paymentStore') ? JSON.stringify({ state: device.stored }) : null,
    setItem: async () => {},
  },
}));

/** What a new launch of the app starts with. */
async function launch(userId: string, stored: object) {
  device.stored = stored;
  userStore.getState().setUserId(userId);
  await usePaymentStore.whenLoaded();
  return usePaymentStore.getState().payments.map(({ orderId, state }) => [orderId, state]);
}

test('a new launch knows that nobody will answer the last one, and what older versions have stored', async () => {
  const payment = { kind: 'topUp', orderId: 1, since: NOW };
  const payments = [
    { ...payment, state: 'atCashier' },
    { ...payment, orderId: 2, state: 'unpaid' },
  ];
  expect(await launch('a', { payments })).toEqual([
    [1, 'returned'],
    [2, 'unpaid'],
  ]);

  const attempt = { kind: 'topUp', askedAt: NOW };
  const attempts = [{ orderId: 1 }, { orderId: 2, paidAt: NOW }, { orderId: 3, transferFor: '100' }];
  expect(
    await launch('b', { open: { topUp: { orderId: 1 } }, attempts: attempts.map((one) => ({ ...attempt, ...one })) }),
  ).toEqual([
    [1, 'inDoubt'],
    [2, 'arriving'],
    [3, 'transferred'],
  ]);
});
const WEEK = 7 * 24 * 60 * 60 * 1000;

test('each order has one payment, which is remembered for a week', async () => {
  await launch('c', {});
  vi.useFakeTimers({ now: NOW });
  const { setPayment, paymentsOf, isArriving } = usePaymentStore.getState();
  const pay = (kind: Payment['kind'], orderId: string | number, state: Payment['state'], since = NOW) =>
    void setPayment({ kind, orderId, state, since, things: String(orderId) } as Payment);
  pay('topUp', 1, 'atCashier');
  pay('topUp', 2, 'atCashier', NOW + 1000);
  pay('parent', 1, 'atCashier');
  pay('topUp', '1', 'arriving');
  expect(paymentsOf('topUp').map(({ orderId, state }) => [orderId, state])).toEqual([
    [2, 'atCashier'],
    ['1', 'arriving'],
  ]);
  expect([isArriving('topUp', 1), isArriving('topUp', 2), isArriving('parent', 1)]).toEqual([true, false, false]);

  vi.setSystemTime(NOW + WEEK + 1);
  expect(paymentsOf('topUp')).toHaveLength(1);
  pay('topUp', 3, 'unpaid', NOW + WEEK);
  expect(usePaymentStore.getState().payments).toHaveLength(2);
});

test('an order replaces the earlier ones for the same things, unless the money for them may still arrive', () => {
  vi.setSystemTime(NOW);
  const { setPayment, paymentsOf } = usePaymentStore.getState();
  const states = ['unpaid', 'arrived', 'inDoubt', 'arriving', 'transferred'] as const;
  for (const [orderId, state] of states.entries())
    void setPayment({ kind: 'devices', orderId, state, since: NOW, things: 'a camera' } as Payment);
  expect(paymentsOf('devices').map(({ state }) => state)).toEqual(['transferred', 'arriving', 'inDoubt']);
});
