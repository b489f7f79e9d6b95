/** How long a code must be out of the picture before the next code, or the same one again, is reported, in ms. */
const PAUSE = 1000;

/**
 * A camera reads a code many times a second, and often another code beside it: `onCode` is called once, for the first code,
 * until that has left the picture. `last` is the code that the previous camera has read: it may still be in the picture.
 */
export function firstSight(onCode: (code: string) => void, last = '') {
  let heard = last;
  let isThere = false;
  // A timer, not a comparison of times: a busy phone reports late, although the code was in the picture all the time.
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
