import { beforeEach, expect, it, vi } from 'vitest';
import { getAdRules } from '#/services/requests/app';

const sdk = vi.hoisted(() => ({
  setDebugLog: vi.fn(),
  getVersion: vi.fn(),
  setConsentLevel: vi.fn(),
  getConsentLevel: vi.fn(),
  getArea: vi.fn(),
  showConsentDialog: vi.fn(),
  start: vi.fn(),
}));
const host = vi.hoisted(() => ({ NativeAdSdk: undefined as unknown }));
vi.mock('#/services/native/NativeAdSdk', () => host);
vi.mock('#/services/requests/app', () => ({ getAdRules: vi.fn() }));

const rule = { postion: 26, isOpen: 1, spaceId: 'space', sceneId: 'scene' };
const rules = { toponAppId: 'id', toponAppKey: 'key', status: 1, ruleList: [{ ...rule, isOpen: 0 }, rule] };
const parent = { Env: 'test', appType: 3, userId: ' 1024 ', isAuditAccount: false };

beforeEach(() => {
  vi.resetModules();
  vi.mocked(getAdRules).mockReset().mockResolvedValue(rules);
  for (const method of Object.values(sdk)) method.mockReset().mockResolvedValue(undefined);
  host.NativeAdSdk = sdk;
});

async function signIn(account: object) {
  const { userStore } = await import('./userStore');
  const { getAdId, useAdvertisementStore } = await import('./useAdvertisementStore');
  userStore.setState(account);
  return { userStore, getAdId, ...useAdvertisementStore.getState(), state: useAdvertisementStore.getState };
}

it('starts the SDK once for an account, however often it is asked', async () => {
  const { initTopOnSDK, getAdId } = await signIn(parent);
  expect(getAdId(26)).toEqual({ spaceId: null, sceneId: null });
  await Promise.all([initTopOnSDK(), initTopOnSDK()]);
  await initTopOnSDK();
  expect(getAdRules).toHaveBeenCalledTimes(1);
  expect(sdk.start.mock.calls).toEqual([['id', 'key']]);
  expect([getAdId(26), getAdId(6)]).toEqual([rule, { spaceId: '', sceneId: '' }]);
});

it.each([
  { isAuditAccount: true },
  { isAuditAccount: undefined },
  { userId: '0' },
  { userId: ' ' },
  { appType: 0 },
  { appType: 1.5 },
  { Env: '' },
])('shows no ads to %o', async (account) => {
  const { initTopOnSDK, state } = await signIn({ ...parent, ...account });
  await initTopOnSDK();
  expect(getAdRules).not.toHaveBeenCalled();
  expect(state().isAdEnabled).toBe(false);
});

it('starts the SDK but shows no ads when the rules say so', async () => {
  vi.mocked(getAdRules).mockResolvedValue({ ...rules, status: 0 });
  const { initTopOnSDK, state } = await signIn(parent);
  await initTopOnSDK();
  expect(sdk.start).toHaveBeenCalled();
  expect(state().isAdEnabled).toBe(false);
});

it('cancels the start of the SDK, at any step, if the account changes', async () => {
  let answerRules = (_: typeof rules) => {};
  vi.mocked(getAdRules).mockReturnValueOnce(new Promise((answer) => (answerRules = answer)));
  const { initTopOnSDK, state, userStore } = await signIn(parent);
  const beforeRules = initTopOnSDK();
  userStore.setState({ userId: '7' });
  answerRules(rules);
  await beforeRules;
  expect(sdk.start).not.toHaveBeenCalled();

  sdk.start.mockImplementationOnce(async () => userStore.setState({ isAuditAccount: true }));
  await initTopOnSDK();
  expect(sdk.start).toHaveBeenCalledTimes(1);
  expect(state().isAdEnabled).toBe(false);
});

it('turns ads off at once when the account changes', async () => {
  const { initTopOnSDK, state, userStore } = await signIn(parent);
  await initTopOnSDK();
  userStore.setState({ userId: '7' });
  const next = initTopOnSDK();
  expect(state()).toMatchObject({ isAdEnabled: false, adRules: [] });
  await next;
  expect(state().isAdEnabled).toBe(true);
});

it('tries again after a failed start, whichever step has failed', async () => {
  const { initTopOnSDK, state } = await signIn(parent);
  for (const step of [vi.mocked(getAdRules), sdk.setConsentLevel, sdk.start]) {
    step.mockRejectedValueOnce(new Error('failed'));
    await expect(initTopOnSDK()).rejects.toThrow('failed');
    expect(state().isAdEnabled).toBe(false);
  }
  await initTopOnSDK();
  expect(state().isAdEnabled).toBe(true);
});

it('shows ads even if optional calls to the SDK fail or never return', async () => {
  sdk.setDebugLog.mockImplementation(() => {
    throw new Error('not built in');
  });
  sdk.getVersion.mockRejectedValue(new Error('not built in'));
  sdk.getArea.mockReturnValue(new Promise(() => {}));
  const { initTopOnSDK, state } = await signIn(parent);
  await initTopOnSDK();
  expect(state().isAdEnabled).toBe(true);
});

it('asks users in the EU for consent if they haven’t decided yet', async () => {
  sdk.getArea.mockResolvedValue(1);
  sdk.getConsentLevel.mockResolvedValue(2);
  await (await signIn(parent)).initTopOnSDK();
  await vi.waitFor(() => expect(sdk.showConsentDialog).toHaveBeenCalledTimes(1));
});

it('fails in a host without ads', async () => {
  host.NativeAdSdk = null;
  const { initTopOnSDK } = await signIn(parent);
  await expect(initTopOnSDK()).rejects.toThrow('no ad SDK');
});
