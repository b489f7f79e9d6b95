import { expect, it, vi } from 'vitest';
import { userStore } from '#/store/userStore';
import { getDeviceInfo, getUserInfo } from './host';
import { readHostAccount } from './hostAccount';

vi.mock('./host', () => ({ getDeviceInfo: vi.fn(), getUserInfo: vi.fn() }));

const read = async (user: object, device: object = {}) => {
  vi.mocked(getUserInfo).mockResolvedValueOnce(user as never);
  vi.mocked(getDeviceInfo).mockResolvedValueOnce(device as never);
  await readHostAccount();
  return userStore.getState();
};

it('converts ids to strings, and uses defaults for what the host leaves out', async () => {
  const defaults = userStore.getInitialState();
  const device = { Authorization: 'token', 'App-Type': '3' };
  const user = { userRole: '1', instId: 7, parentId: 525, teacherId: 9, studentId: 521, avatar: 'own.png' };
  expect(await read(user, device)).toMatchObject({
    ...{ userRole: 1, instId: '7', userId: '525', studentId: '521', userAvatar: 'own.png' },
    ...{ Authorization: 'token', Version: '', appType: 3, Env: defaults.Env, AcceptLanguage: 'zh_CN' },
  });
  expect(await read({ parentId: 0, teacherId: 9, avatar: '' })).toMatchObject({
    ...{ userRole: 0, instId: '', userId: '9', studentId: '', userAvatar: defaults.userAvatar, isAuditAccount: true },
  });
});

it('keeps the membership of the same child, and resets it for another one', async () => {
  await read({ parentId: 525, studentId: 521 });
  userStore.setState({ isVip: true, vipEndDate: 1_800_000_000 });
  expect(await read({ parentId: 525, studentId: 521 })).toMatchObject({ isVip: true, vipEndDate: 1_800_000_000 });
  expect(await read({ parentId: 525, studentId: 522 })).toMatchObject({ isVip: false, vipEndDate: '' });
});
