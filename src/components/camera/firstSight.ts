/** How long after a code has left the picture the next one counts, or the same again, in ms. */
const PAUSE = 1000;

/**
 * A camera sees a code many times a second, and often another one beside it: `onCode` hears the first, once, however long
 * it is held there.
 */
export function firstSight(onCode: (code: string) => void) {
  let heard = '';
  let openAt = Number.NEGATIVE_INFINITY;
  return (code: string) => {
    const now = performance.now();
    const isFirst = now >= openAt;
    if (isFirst) heard = code;
    if (code === heard) openAt = now + PAUSE;
    if (isFirst) onCode(code);
  };
}
