import { expect, it, vi } from 'vitest';
import { getVipStatus } from '#/services/requests/member';
import { userStore } from '#/store/userStore';
import { prepareAccount } from './initUserInfo';

vi.mock('#/services/requests/member', () => ({ getVipStatus: vi.fn() }));
vi.mock('#/store', () => import('#/store/userStore'));
vi.mock('./crashReports', () => ({ tagCrashReports: vi.fn() }));
vi.mock('#/store/userStorage', () => ({ storeLastUser: async () => false }));
vi.mock('#/device/clearFileCache', () => ({ clearFileCache: vi.fn() }));

it('a late answer about the membership of one child isn’t applied to another', async () => {
  const answer = Promise.withResolvers<{ isOpen: boolean; openEndDate: number }>();
  vi.mocked(getVipStatus).mockReturnValue(answer.promise);
  userStore.setState({ userId: '525', studentId: '521' });
  const first = prepareAccount();
  userStore.setState({ studentId: '522' });
  answer.resolve({ isOpen: true, openEndDate: 1_800_000_000 });
  await first;
  expect(userStore.getState()).toMatchObject({ isVip: false, vipEndDate: '' });
});
