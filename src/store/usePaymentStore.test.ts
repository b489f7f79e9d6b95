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
  void store.addAttempt(attempt(1)); // on another page
  void store.addAttempt(attempt(1, NOW + 1000));
  void store.addAttempt(attempt(2));
  void store.removeAttempt(attempt(1)); // the others may still succeed
  expect(unconfirmed()).toEqual([
    [2, NOW],
    [1, NOW + 1000],
    [1, NOW],
  ]);

  void store.updateAttempts('topUp', '1', { paidAt: NOW });
  const isArriving = () => [store.isArriving('topUp', 1), store.isArriving('topUp', 2), store.isArriving('parent', 1)];
  expect(isArriving()).toEqual([true, false, false]);
  void store.updateAttempts('topUp', 1, { hasArrived: true });
  expect(isArriving()).toEqual([false, false, false]);
  expect(unconfirmed()).toEqual([[2, NOW]]);
  vi.setSystemTime(NOW + MEMORY + 1);
  expect(unconfirmed()).toEqual([]);
});
