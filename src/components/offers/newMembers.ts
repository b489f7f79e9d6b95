import { accountKey, type UserState, userStore } from '#/store/userStore';

/** Who has bought the membership since the app was started: the platform may hear of it later. */
const buyers = new Set<string>();

export function addNewMember() {
  buyers.add(accountKey(userStore.getState()));
  userStore.setState({ isVip: true }); // which is asked for only when the app starts
}

export const isNewMember = (user: UserState) => buyers.has(accountKey(user));
