import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { discoverStorage } from '#/store/discoverStorage';
import { userStore } from '#/store/userStore';
import { ensureDiscoverAdRules, isDiscoverAdRulesReady } from './adRules';

vi.mock('#/store/userStorage', () => ({
  ownerKey: ({ userId }: { userId: string }) => userId,
  userStorage: () => ({ getItem: async () => null, setItem: async () => {} }),
}));
const { getAdRules } = vi.hoisted(() => ({ getAdRules: vi.fn() }));
vi.mock('./requests', () => ({ getAdRules }));

let days = 0;
beforeEach(() => {
  days += 1;
  vi.useFakeTimers({ now: new Date(2024, 4, days, 12), toFake: ['Date'] });
  userStore.setState({ instId: '1', userId: '1024', Env: 'prod', appType: 3 });
  getAdRules.mockReset().mockResolvedValue({
    listPageRule: [{ navId: 7, dailyTimes: '4' }],
    articleDetailPageRule: { dailyTimes: 2.7 },
  });
});
afterEach(() => void vi.useRealTimers());

test('the rules are requested once a day, and callers at the same time share the request', async () => {
  await Promise.all([ensureDiscoverAdRules(), ensureDiscoverAdRules()]);
  await ensureDiscoverAdRules();
  expect(getAdRules).toHaveBeenCalledTimes(1);
  const { adColumnRules, adContentCount } = discoverStorage.getState();
  expect(adColumnRules).toMatchObject({ 7: { dailyTimes: 4 } });
  expect(adContentCount).toBe(2);

  vi.setSystemTime(new Date(2024, 5, days, 0, 1));
  expect(isDiscoverAdRulesReady()).toBe(false);
  await ensureDiscoverAdRules();
  expect(getAdRules).toHaveBeenCalledTimes(2);
});

test('after a failed request the rules aren’t ready, and the next caller requests them again', async () => {
  getAdRules.mockRejectedValueOnce(new Error('500'));
  await expect(ensureDiscoverAdRules()).rejects.toThrow('500');
  expect(isDiscoverAdRulesReady()).toBe(false);
  await ensureDiscoverAdRules();
  expect(isDiscoverAdRulesReady()).toBe(true);
});

test('rules that arrive after another account has signed in are dropped', async () => {
  getAdRules.mockImplementationOnce(async () => {
    userStore.setState({ userId: '7' });
    return { listPageRule: [{ navId: 7, dailyTimes: 9 }] };
  });
  await expect(ensureDiscoverAdRules()).rejects.toThrow('superseded');
  expect(isDiscoverAdRulesReady()).toBe(false);
  expect(discoverStorage.getState().adColumnRules).toEqual({});
});

test('no rules are requested without a signed-in user', async () => {
  userStore.setState({ userId: '0' });
  await expect(ensureDiscoverAdRules()).rejects.toThrow('not ready');
  expect(getAdRules).not.toHaveBeenCalled();
});
