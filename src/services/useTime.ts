import { useSyncExternalStore } from 'react';
import { platformTime } from '#/utils/platformTime';

/**
 * Returns the result of `read` for the platform's time, in ms: whether something has begun, for example. Calls `read` every
 * second, and re-renders the component only when the result changes.
 */
export const useTime = <Answer extends string | number | boolean>(read: (now: number) => Answer) =>
  useSyncExternalStore(everySecond, () => read(platformTime()));

function everySecond(check: () => void) {
  const clock = setInterval(check, 1000);
  return () => clearInterval(clock);
}
