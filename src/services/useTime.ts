import { useSyncExternalStore } from 'react';
import { platformTime } from '#/utils/platformTime';

/**
 * Returns what `read` makes of the platform's time, in ms, such as whether something has begun. Calls it every second, and
 * re-renders the component only when the result changes.
 */
export const useTime = <Answer extends string | number | boolean>(read: (now: number) => Answer) =>
  useSyncExternalStore(everySecond, () => read(platformTime()));

function everySecond(check: () => void) {
  const clock = setInterval(check, 1000);
  return () => clearInterval(clock);
}
