import AsyncStorage from '@react-native-async-storage/async-storage';
import type { UserState } from './userStore';

/** A user of a school. */
export type Owner = Pick<UserState, 'instId' | 'userId'>;

/** Identifies the user; "" if nobody is signed in. */
export const ownerKey = ({ instId, userId }: Owner) => userId && `${instId}/${userId}`;

/**
 * One user's part of the device's key-value storage: no user can read or change what another one has stored. Writing fails if
 * the device refuses it, for example because it is full. Screens open the part of their page's user: `userStorage(userStore())`.
 */
export const userStorage = (owner: Owner) => ({
  getItem: async (name: string) => AsyncStorage.getItem(await keyOf(name, owner)),
  setItem: async (name: string, text: string) => AsyncStorage.setItem(await keyOf(name, owner), text),
  removeItem: async (name: string) => AsyncStorage.removeItem(await keyOf(name, owner)),
});

const FIRST_OWNER = 'app-firstOwner';

/** The first user of a device gets the plain names, and so also what was stored there before storage belonged to users. */
async function keyOf(name: string, user: Owner) {
  const owner = ownerKey(user);
  if (!owner) throw new Error('Nobody is signed in');
  const first = await AsyncStorage.getItem(FIRST_OWNER);
  if (first === null) await AsyncStorage.setItem(FIRST_OWNER, owner).catch(() => {}); // a full device can still be read
  return (first ?? owner) === owner ? name : `${name}/${owner}`;
}

const LAST_OWNER = 'app-lastOwner';

/** Stores this user as the device's last one. Returns false if that was the same user before. */
export async function storeLastUser(user: Owner) {
  const owner = ownerKey(user);
  if ((await AsyncStorage.getItem(LAST_OWNER)) === owner) return false;
  await AsyncStorage.setItem(LAST_OWNER, owner);
  return true;
}
