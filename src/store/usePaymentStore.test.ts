import { expect, test, vi } from 'vitest';
import { MEMORY, usePaymentStore } from './usePaymentStore';

vi.mock('@react-native-async-storage/async-storage', () => ({
  default: { getItem: async () => null, setItem: async () => {} },
}));

const NOW = Date.UTC(2026, 10, 30, 10);
const attempt = (orderId: number, askedAt = NOW) => ({ kind: 'topUp', orderId, things: '100', askedAt }) as const;

test('an attempt to pay is remembered until it has failed, the platform knows of the payment, or a week is over', () => {
  vi.useFakeTimers({ now: NOW });
  const store = usePaymentStore.getState();
  const unconfirmed = () => store.unconfirmedAttempts('topUp').map(({ orderId, askedAt }) => [orderId, askedAt]);
  void store.addAttempt(attempt(1));
  void store.addAttempt(attempt(1, NOW + 1000));
  void store.addAttempt(attempt(2));
  void store.removeAttempt(attempt(1, NOW + 1000)); // the first one may still succeed
  expect(unconfirmed()).toEqual([
    [2, NOW],
    [1, NOW],
  ]);

  void store.updateAttempts('topUp', '1', { paidAt: NOW });
  expect([store.isPaid('topUp', 1), store.isPaid('topUp', 2), store.isPaid('parent', 1)]).toEqual([true, false, false]);
  expect(store.isArriving('topUp', 1)).toBe(true);
  void store.updateAttempts('topUp', 1, { hasArrived: true });
  expect([store.isPaid('topUp', 1), store.isArriving('topUp', 1)]).toEqual([true, false]);
  expect(unconfirmed()).toEqual([[2, NOW]]);
  vi.setSystemTime(NOW + MEMORY + 1);
  expect(unconfirmed()).toEqual([]);
});
