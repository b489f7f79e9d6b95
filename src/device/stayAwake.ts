import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** All tasks that keep the phone awake now. */
const tasks = new Set<symbol>();

/** Keeps the phone from locking itself until the returned function is called. */
export function stayAwake() {
  const task = Symbol('task');
  tasks.add(task);
  if (tasks.size === 1) {
    // Workaround: on Android, expo-keep-awake ignores an end while none of our pages is open, and then also ignores the next
    // start. Remove it when its `deactivate` no longer needs an activity.
    allowSleep();
    activateKeepAwakeAsync().catch(() => {});
  }
  return () => {
    if (tasks.delete(task) && tasks.size === 0) allowSleep();
  };
}

const allowSleep = () => void deactivateKeepAwake().catch(() => {});
