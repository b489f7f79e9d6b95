import { beforeEach, expect, test, vi } from 'vitest';
import { hasPhonePermission, requestPhonePermission } from '#/device/permission';
import { confirm, toast } from '#/kit';
import { getContactsPermissions, getRecordAudioPermissions } from './permissions';

vi.mock('#/device/permission', () => ({ hasPhonePermission: vi.fn(), requestPhonePermission: vi.fn() }));
vi.mock('#/kit', () => ({ confirm: vi.fn(async () => true), toast: { middle: vi.fn() } }));

const settle = () => new Promise((done) => setTimeout(done));
const onGranted = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  vi.mocked(hasPhonePermission).mockResolvedValue(false);
});

test('a permission that is already granted is used without asking the user', async () => {
  vi.mocked(hasPhonePermission).mockResolvedValue(true);
  getRecordAudioPermissions(onGranted);
  await settle();
  expect(onGranted).toHaveBeenCalledOnce();

  expect(await getContactsPermissions(onGranted)).toBe(true);
  expect(onGranted).toHaveBeenCalledOnce();
  expect(confirm).not.toHaveBeenCalled();
});

test.each([
  ['granted', undefined],
  ['denied', '授权获取失败，请到设置中开启麦克风权限！'],
  ['never_ask_again', '你已拒绝过授权，请到系统设置中开启麦克风权限！'],
] as const)('explains the permission, then requests it from the system, which answers: %s', async (answer, message) => {
  vi.mocked(requestPhonePermission).mockResolvedValue(answer);
  getRecordAudioPermissions(onGranted);
  await settle();
  expect(vi.mocked(confirm).mock.lastCall?.[0]).toMatchObject({ title: '申请录音权限', confirmText: '去授权' });
  expect(onGranted).toHaveBeenCalledTimes(message ? 0 : 1);
  expect(vi.mocked(toast.middle).mock.lastCall?.[0]).toBe(message);
});

test('if the user declines the explanation, the system isn’t asked for the permission', async () => {
  vi.mocked(confirm).mockResolvedValueOnce(false);
  expect(await getContactsPermissions(onGranted)).toBeUndefined();
  await settle();
  expect(requestPhonePermission).not.toHaveBeenCalled();
  expect(onGranted).not.toHaveBeenCalled();
});

test('an error of the system counts as no permission, and shows no message', async () => {
  vi.mocked(hasPhonePermission).mockRejectedValue(new Error('no activity'));
  getRecordAudioPermissions(onGranted);
  expect(await getContactsPermissions(onGranted)).toBe(false);
  vi.mocked(hasPhonePermission).mockResolvedValue(false);
  vi.mocked(requestPhonePermission).mockRejectedValue(new Error('no activity'));
  getRecordAudioPermissions(onGranted);
  await settle();
  expect(onGranted).not.toHaveBeenCalled();
  expect(toast.middle).not.toHaveBeenCalled();
});
