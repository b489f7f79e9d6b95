import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let last = 0;

/** Keeps the phone from locking itself until the returned function is called. */
export function stayAwake() {
  const tag = `work ${++last}`; // several go on at once
  activateKeepAwakeAsync(tag).catch(() => {});
  return () => void deactivateKeepAwake(tag).catch(() => {});
}
