/** How long after a code has left the picture the next one counts, or the same again, in ms. */
const PAUSE = 1000;

/**
 * A camera sees a code many times a second, and often another one beside it: `onCode` hears the first, once, however long
 * it is held there. `last` was read by the camera before this one: it may still lie there.
 */
export function firstSight(onCode: (code: string) => void, last = '') {
  let heard = last;
  let openAt: number | undefined; // nothing has been seen yet
  return (code: string) => {
    const now = performance.now();
    const isFirst = openAt === undefined ? code !== heard : now >= openAt;
    if (isFirst) heard = code;
    if (code === heard) openAt = now + PAUSE;
    if (isFirst) onCode(code);
  };
}
