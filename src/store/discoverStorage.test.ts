import { afterEach, beforeEach, expect, it, vi } from 'vitest';

// The device's storage, which outlives a launch.
const kept = vi.hoisted(() => new Map<string, string>());
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: async (key: string) => kept.get(key) ?? null,
    setItem: async (key: string, value: string) => void kept.set(key, value),
  },
}));

const parent = { Env: 'prod', appType: 3, userId: '1024' };

beforeEach(() => {
  kept.clear();
  vi.useFakeTimers({ now: new Date(2024, 4, 20, 23, 30), toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
  vi.doUnmock('#/utils/build');
});

/** A new launch: the store is created and reads its kept state back. */
async function launch() {
  vi.resetModules();
  (await import('./userStore')).userStore.setState({ instId: '1', userId: '1024' });
  const { discoverStorage, waitForDiscoverStorageHydration } = await import('./discoverStorage');
  return { state: discoverStorage.getState, keep: discoverStorage.setState, waitForDiscoverStorageHydration };
}

it.each([
  ['new', ['1', '2'], '3', ['1', '2', '3']],
  ['known', ['1', '2'], '1', ['1', '2']],
  ['new, in a full history', [...'0123456789'], 'x', [...'012345678x']],
  ['known, in a full history', [...'0123456789'], '1', [...'012345678']],
])('remembers a keyword that is %s', async (_, before, keyword, after) => {
  const { state, waitForDiscoverStorageHydration } = await launch();
  await waitForDiscoverStorageHydration();
  for (const one of before) state().setHistoryData(one);
  state().setHistoryData(keyword);
  expect(state().searchHistoryList).toEqual(after);

  const next = await launch();
  await next.waitForDiscoverStorageHydration();
  expect(next.state().searchHistoryList).toEqual(after);
});

it('resets the ad rules for a new account and for a new day', async () => {
  const { state, keep } = await launch();
  const rule = { navId: '7', dailyTimes: 3 };
  const reset = { adRulesReady: false, adColumnRules: {}, adContentCount: 0 };
  const today = { adRulesOwner: '["prod","3","1024"]', adRulesDate: '2024-05-20' };
  await state().initAdRules(parent);
  expect(state()).toMatchObject({ ...reset, ...today, adRulesRevision: 1 });

  void keep({ adColumnRules: { 7: rule as never } });
  state().takeColumnAds('7', 2);
  state().takeColumnAds('8', 1);
  await state().initAdRules(parent);
  expect(state()).toMatchObject({ adColumnRules: { 7: { ...rule, dailyTimes: 1 } }, adRulesRevision: 1 });

  vi.setSystemTime(new Date(2024, 4, 21, 0, 10));
  await state().initAdRules(parent);
  expect(state()).toMatchObject({ ...reset, ...today, adRulesDate: '2024-05-21', adRulesRevision: 2 });

  await state().initAdRules({ ...parent, userId: '0' });
  expect(state()).toMatchObject({ ...reset, adRulesOwner: '', adRulesDate: '', adRulesRevision: 3 });
});

it('uses the latest account if several request the rules before the stored state is loaded', async () => {
  const { state } = await launch();
  const first = state().initAdRules(parent);
  const second = state().initAdRules({ ...parent, userId: '7' });
  await Promise.all([first, second]);
  expect(state()).toMatchObject({ adRulesOwner: '["prod","3","7"]', adRulesRevision: 1 });
});

it('every caller gets the error if the stored state can’t be read', async () => {
  kept.set('app-discoverStorage', '{"state":');
  const { state, waitForDiscoverStorageHydration } = await launch();
  await expect(waitForDiscoverStorageHydration()).rejects.toThrow(SyntaxError);
  await expect(waitForDiscoverStorageHydration()).rejects.toThrow(SyntaxError);
  await expect(state().initAdRules(parent)).rejects.toThrow(SyntaxError);
  expect(state().adRulesRevision).toBe(0);
});

it('never shows teachers the choice of topics of a first visit', async () => {
  vi.doMock('#/utils/build', () => ({ isTeacher: true, isDebug: false }));
  const { state } = await launch();
  expect(state().isFirstRender).toBe(false);
  state().setFirstRender(true);
  expect(state().isFirstRender).toBe(false);
});
