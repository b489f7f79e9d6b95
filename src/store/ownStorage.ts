import AsyncStorage from '@react-native-async-storage/async-storage';
import { userStore } from './userStore';

/** Whose data is meant at the moment: a user of a school, or nobody. */
export function currentOwner() {
  const { instId, userId } = userStore.getState();
  return userId && `${instId}/${userId}`;
}

/**
 * The device's key-value storage as the signed-in user sees it: nobody reads or changes what another one has kept. A
 * write fails when the device refuses it, as a full one does.
 */
export const ownStorage = {
  getItem: async (name: string) => AsyncStorage.getItem(await keyOf(name)),
  setItem: async (name: string, text: string) => AsyncStorage.setItem(await keyOf(name), text),
  removeItem: async (name: string) => AsyncStorage.removeItem(await keyOf(name)),
};

const FIRST_OWNER = 'app-firstOwner';

/** The first user of a device has the plain names, and with them what was kept there before anybody owned it. */
async function keyOf(name: string) {
  const owner = currentOwner();
  if (!owner) throw new Error('Nobody is signed in');
  const first = await AsyncStorage.getItem(FIRST_OWNER);
  if (first === null) await AsyncStorage.setItem(FIRST_OWNER, owner).catch(() => {}); // a full device can still be read
  return (first ?? owner) === owner ? name : `${name}/${owner}`;
}
