import { expect, test, vi } from 'vitest';
import { type Payment, usePaymentStore } from './usePaymentStore';
import { userStore } from './userStore';

const NOW = Date.UTC(2026, 10, 30, 10);
const WEEK = 7 * 24 * 60 * 60 * 1000;

const device = vi.hoisted(() => ({ stored: {} as object }));
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: async (key: string) =>
      key.includes('app-paymentStore') ? JSON.stringify({ state: device.stored }) : null,
    setItem: async () => {},
  },
}));

test('a new launch knows that the host won’t answer the last one', async () => {
  const payment = { kind: 'topUp', orderId: 1, since: NOW };
  device.stored = {
    payments: [
      { ...payment, state: 'atCashier' },
      { ...payment, orderId: 2, state: 'unpaid' },
    ],
  };
  userStore.getState().setUserId('a');
  await usePaymentStore.whenLoaded();
  expect(usePaymentStore.getState().payments.map(({ state }) => state)).toEqual(['returned', 'unpaid']);
  void usePaymentStore.setState({ payments: [] });
});

test('each order has one payment, which is remembered for a week', () => {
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
  const order = (orderId: number, state: Payment['state'], orderedAt = NOW) =>
    void setPayment({ kind: 'devices', orderId, state, orderedAt, since: NOW, things: 'a camera' } as Payment);
  const states = ['unpaid', 'arrived', 'inDoubt', 'arriving', 'transferred'] as const;
  for (const [orderId, state] of states.entries()) order(orderId, state);
  expect(paymentsOf('devices').map(({ state }) => state)).toEqual(['transferred', 'arriving', 'inDoubt', 'unpaid']);
  order(5, 'atCashier', NOW + 31 * 60 * 1000); // the unpaid one has expired
  expect(paymentsOf('devices').map(({ state }) => state)).toEqual(['atCashier', 'transferred', 'arriving', 'inDoubt']);
});
