import { accountKey, userStore } from '#/store/userStore';
import { type DeviceInfo, getDeviceInfo, getUserInfo, type UserInfo } from './host';

/** Asks the host who is signed in, and stores the answer in `userStore`: all fields at once, or none. */
export async function readHostAccount() {
  const device = await getDeviceInfo();
  const user = await getUserInfo();
  const before = userStore.getState();
  const reported = accountOf(user, device);
  const names = Object.keys(reported) as (keyof typeof reported)[];
  if (names.every((name) => reported[name] === before[name])) return; // nothing to re-render
  const now = { ...before, ...reported };
  // The membership of another child isn't known yet. Until it is loaded, the user doesn't count as a member.
  userStore.setState(accountKey(now) === accountKey(before) ? now : { ...now, isVip: false, vipEndDate: '' });
}

/** Converts the host's records to the store's fields. A host may send ids as numbers, and leave out fields. */
function accountOf(user: Partial<UserInfo>, device: Partial<DeviceInfo>) {
  const { userAvatar, Env, AcceptLanguage } = userStore.getInitialState();
  return {
    userRole: Number(user.userRole) || 0,
    isAuditAccount: !(user.isAuditAccount === false || user.isAuditAccount === 0),
    instId: text(user.instId),
    instName: text(user.instName),
    mobile: text(user.mobile),
    userId: text(user.parentId) || text(user.teacherId),
    userAvatar: text(user.avatar) || userAvatar,
    studentId: text(user.studentId),
    jointMode: user.jointMode ?? 0,
    studentName: text(user.studentName),
    userName: text(user.teacherName) || text(user.parentName),
    Authorization: text(device.Authorization),
    Version: text(device.Version),
    appType: Number(device['App-Type']) || 0,
    Env: text(device.Env) || Env,
    AcceptLanguage: text(device['Accept-Language']) || AcceptLanguage,
    brandCard: user.isLimitBindCard as number,
  };
}

const text = (value: string | number | undefined) => String(value || '');
