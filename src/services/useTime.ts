import { useSyncExternalStore } from 'react';
import { platformTime } from '#/utils/platformTime';

/**
 * What follows from the time, such as whether something has begun: the component is drawn again when the answer changes.
 * `read` gets the platform's time, in ms.
 */
export const useTime = <Answer extends string | number | boolean>(read: (now: number) => Answer) =>
  useSyncExternalStore(everySecond, () => read(platformTime()));

function everySecond(look: () => void) {
  const clock = setInterval(look, 1000);
  return () => clearInterval(clock);
}
