import type { DeviceInfo, UserInfo } from '#/services/host';
import { getDeviceInfo, getUserInfo } from '#/services/host';
import { getVipStatus } from '#/services/requests/member';
import { circleOfdFriendsStore, discoverStorage, useAdvertisementStore, userStore } from '#/store';
import { isTeacher } from '#/utils/build';
import type { DeepLinkParams } from '#/utils/links';
import { tagCrashReports } from './crashReports';

/** Asks the host who is signed in and stores it; nothing is stored before both records have arrived. */
export async function loadHostRecords() {
  const device = await getDeviceInfo();
  const user = await getUserInfo();
  storeHostRecords(user, device);
  return user;
}

/** The invitation mode of the family group belongs to the newest root view's link. */
export function storeFriendsOpen(params: DeepLinkParams | undefined) {
  circleOfdFriendsStore.getState().setFriendsOpen(Number(params?.friendsOpen) || 0);
}

/** It is asked for anew for each child; until the answer has come, or when none does, nobody is taken for a member. */
export function forgetMembership() {
  userStore.getState().setIsVip(false);
  userStore.getState().setVipEndDate('');
}

/** What follows once the account is known. No screen waits for it. */
export async function prepareAccount(user: UserInfo) {
  if (!isTeacher) {
    const { isOpen, openEndDate } = await getVipStatus({
      parentId: user.parentId,
      studentId: user.studentId,
      serviceType: 2,
    });
    userStore.getState().setIsVip(isOpen);
    userStore.getState().setVipEndDate(openEndDate);
    void useAdvertisementStore
      .getState()
      .initTopOnSDK()
      .catch(() => {});
  }
  void discoverStorage
    .getState()
    .initAdRules(userStore.getState())
    .catch(() => {});
  tagCrashReports({
    id: String(user.mobile || user.parentId || user.teacherId || ''),
    username: user.instName || user.parentName || user.teacherName || '',
  });
}

function storeHostRecords(user: UserInfo, device: DeviceInfo) {
  const store = userStore.getState();
  store.setUserRole(Number(user.userRole) || 0);
  store.setIsAuditAccount(!(user.isAuditAccount === false || user.isAuditAccount === 0));
  store.setInstId(user.instId);
  store.setInstName(user.instName);
  store.setMobile(user.mobile);
  store.setUserId(user.parentId || user.teacherId);
  if (user.avatar) store.setUserAvatar(user.avatar);
  store.setStudentId(user.studentId);
  store.setJointMode(user.jointMode);
  store.setStudentName(user.studentName);
  store.setUserName(user.teacherName || user.parentName);
  store.setAuthorization(device.Authorization);
  store.setVersion(device.Version);
  store.setAppType(Number(device['App-Type']) || 0);
  store.setEnv(device.Env);
  store.setAcceptLanguage(device['Accept-Language']);
  store.setBrandCard(user.isLimitBindCard);
}
