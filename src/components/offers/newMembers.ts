import { accountKey, type UserState, userStore } from '#/store/userStore';

/** Users who have bought the membership since the app was started: the platform may learn of the payment later. */
const buyers = new Set<string>();

export function addNewMember() {
  buyers.add(accountKey(userStore.getState()));
  userStore.setState({ isVip: true }); // the platform is asked for this only when the app starts
}

export const isNewMember = (user: UserState) => buyers.has(accountKey(user));
