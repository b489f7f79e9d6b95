/** How long a code must be out of the picture before the next code, or the same one again, is reported, in ms. */
const PAUSE = 1000;

/**
 * Returns a function to call for each code that a camera reads. A camera reads a code many times a second, and often another
 * code beside it: `onCode` is called once, for the first code, until that has left the picture. `previousCode` was read on the
 * previous page: it may still be in the picture.
 */
export function createCodeFilter(onCode: (code: string) => void, previousCode = '') {
  let current = previousCode;
  let isInPicture = false;
  // A timer, not a comparison of times: a busy phone reports late, although the code was in the picture all the time.
  let leaveTimer: ReturnType<typeof setTimeout> | undefined;
  const forget = () => {
    current = '';
    isInPicture = false;
  };
  return (code: string) => {
    const isNew = !isInPicture && code !== current;
    isInPicture = true;
    if (isNew) current = code;
    if (code === current) {
      clearTimeout(leaveTimer);
      leaveTimer = setTimeout(forget, PAUSE);
    }
    if (isNew) onCode(code);
  };
}
