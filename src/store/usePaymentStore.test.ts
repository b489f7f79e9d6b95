import { expect, test, vi } from 'vitest';
import { MEMORY, usePaymentStore } from './usePaymentStore';
import { userStore } from './userStore';

const stored = vi.hoisted(() => new Map<string, string>());
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: async (key: string) => stored.get(key) ?? null,
    setItem: async (key: string, text: string) => void stored.set(key, text),
  },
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

test('after an update, the user is still asked about payments that the version before has stored as uncertain', async () => {
  vi.useFakeTimers({ now: NOW });
  const order = (orderId: number) => ({ orderId, orderNo: `${orderId}`, things: '', purchase: '', orderedAt: NOW - 9 });
  const state = {
    open: {
      topUp: { ...order(1), askedAt: NOW - 5, doubtSince: NOW },
      parent: { ...order(2), isUntold: true },
      devices: order(3), // certainly not paid
      schoolPackage: { ...order(4), askedAt: NOW - 5 }, // paid, but the user had left the page
    },
    paid: ['schoolPackage 4', 'topUp 5'],
    arriving: {
      'schoolPackage 4': { ...order(4), paidAt: NOW },
      'topUp 5': { ...order(5), paidAt: NOW },
      'topUp 6': null,
    },
  };
  stored.set('app-paymentStore', JSON.stringify({ state }));
  userStore.setState({ instId: '1', userId: '7' });
  await usePaymentStore.whenLoaded();
  const kinds = ['topUp', 'parent', 'devices', 'schoolPackage'] as const;
  const attempts = () => {
    const store = usePaymentStore.getState();
    return kinds.map((kind) =>
      store.unconfirmedAttempts(kind).map(({ orderId }) => [orderId, store.isPaid(kind, orderId)]),
    );
  };
  const uncertain = [
    [
      [5, true],
      [1, false],
    ],
    [[2, false]],
    [],
    [[4, true]],
  ];
  expect(attempts()).toEqual(uncertain);
  expect(usePaymentStore.getState().openOf('devices')).toEqual(order(3));

  // Later starts read the new format.
  await usePaymentStore.getState().setOpen('topUp', undefined);
  const { state: saved } = JSON.parse(stored.get('app-paymentStore') ?? '');
  expect(Object.keys(saved)).toEqual(['open', 'attempts']);
  expect(saved.attempts).toHaveLength(4);
});
