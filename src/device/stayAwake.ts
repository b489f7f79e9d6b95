import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** All that goes on at once. */
const works = new Set<symbol>();

/** Keeps the phone from locking itself until the returned function is called. */
export function stayAwake() {
  const work = Symbol('work');
  works.add(work);
  if (works.size === 1) {
    letSleep(); // an Android without a page of ours hears of no end, and would ignore what begins next
    activateKeepAwakeAsync().catch(() => {});
  }
  return () => {
    if (works.delete(work) && works.size === 0) letSleep();
  };
}

const letSleep = () => void deactivateKeepAwake().catch(() => {});
