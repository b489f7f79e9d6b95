import { clearFileCache } from '#/device/clearFileCache';
import { getVipStatus } from '#/services/requests/member';
import { circleOfdFriendsStore, discoverStorage, useAdvertisementStore, userStore } from '#/store';
import { storeLastUser } from '#/store/userStorage';
import { accountKey } from '#/store/userStore';
import { isTeacher } from '#/utils/build';
import type { DeepLinkParams } from '#/utils/links';
import { tagCrashReports } from './crashReports';

/** Stores whether the link opens the family group for inviting. The link of the newest root view counts. */
export function storeFriendsOpen(params: DeepLinkParams | undefined) {
  circleOfdFriendsStore.getState().setFriendsOpen(Number(params?.friendsOpen) || 0);
}

/** Runs once the account is known. No screen waits for it. */
export async function prepareAccount() {
  const user = userStore.getState();
  // Files written for the previous user, such as a shared report or a contract, are deleted when another user signs in.
  void storeLastUser(user)
    .then((isNew) => isNew && clearFileCache())
    .catch(() => {});
  const { userId, studentId, mobile, instName, userName } = user;
  if (!isTeacher) {
    const { isOpen, openEndDate } = await getVipStatus({ parentId: userId, studentId, serviceType: 2 });
    if (accountKey(userStore.getState()) !== accountKey(user)) return; // the answer is about another child
    userStore.setState({ isVip: isOpen, vipEndDate: openEndDate });
    void useAdvertisementStore
      .getState()
      .initTopOnSDK()
      .catch(() => {});
  }
  void discoverStorage
    .getState()
    .initAdRules(userStore.getState())
    .catch(() => {});
  tagCrashReports({ id: mobile || userId, username: instName || userName });
}
