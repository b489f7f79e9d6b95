import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** All tasks that keep the phone awake now. */
const works = new Set<symbol>();

/** Keeps the phone from locking itself until the returned function is called. */
export function stayAwake() {
  const work = Symbol('work');
  works.add(work);
  if (works.size === 1) {
    letSleep(); // Android ignores an end while none of our pages is open, and would then ignore the next start
    activateKeepAwakeAsync().catch(() => {});
  }
  return () => {
    if (works.delete(work) && works.size === 0) letSleep();
  };
}

const letSleep = () => void deactivateKeepAwake().catch(() => {});
