/** How long after a code has left the picture the next one counts, or the same again, in ms. */
const PAUSE = 1000;

/**
 * A camera sees a code many times a second, and often another one beside it: `onCode` hears the first, once, however long
 * it is held there. `last` was read by the camera before this one: it may still lie there.
 */
export function firstSight(onCode: (code: string) => void, last = '') {
  let heard = last;
  let isThere = false;
  // No reading of the clock: what a busy phone hears late of has been there all the time.
  let leaving: ReturnType<typeof setTimeout> | undefined;
  const leave = () => {
    heard = '';
    isThere = false;
  };
  return (code: string) => {
    const isFirst = !isThere && code !== heard;
    isThere = true;
    if (isFirst) heard = code;
    if (code === heard) {
      clearTimeout(leaving);
      leaving = setTimeout(leave, PAUSE);
    }
    if (isFirst) onCode(code);
  };
}
