import AsyncStorage from '@react-native-async-storage/async-storage';
import type { UserState } from './userStore';

/** A user of a school. */
export type Owner = Pick<UserState, 'instId' | 'userId'>;

/** Names the user; "" for nobody. */
export const ownerKey = ({ instId, userId }: Owner) => userId && `${instId}/${userId}`;

/**
 * The device's key-value storage as one user sees it: nobody reads or changes what another one has kept. A write fails
 * when the device refuses it, as a full one does. Screens open it for the user of their page: `ownStorage(userStore())`.
 */
export const ownStorage = (owner: Owner) => ({
  getItem: async (name: string) => AsyncStorage.getItem(await keyOf(name, owner)),
  setItem: async (name: string, text: string) => AsyncStorage.setItem(await keyOf(name, owner), text),
  removeItem: async (name: string) => AsyncStorage.removeItem(await keyOf(name, owner)),
});

const FIRST_OWNER = 'app-firstOwner';

/** The first user of a device has the plain names, and with them what was kept there before anybody owned it. */
async function keyOf(name: string, user: Owner) {
  const owner = ownerKey(user);
  if (!owner) throw new Error('Nobody is signed in');
  const first = await AsyncStorage.getItem(FIRST_OWNER);
  if (first === null) await AsyncStorage.setItem(FIRST_OWNER, owner).catch(() => {}); // a full device can still be read
  return (first ?? owner) === owner ? name : `${name}/${owner}`;
}

const LAST_OWNER = 'app-lastOwner';

/** Returns whether somebody else was the last to use the device, and that this user is from now on. */
export async function takeOver(user: Owner) {
  const owner = ownerKey(user);
  if ((await AsyncStorage.getItem(LAST_OWNER)) === owner) return false;
  await AsyncStorage.setItem(LAST_OWNER, owner);
  return true;
}
