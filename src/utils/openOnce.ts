/** By then what was opened covers the screen, in ms. */
export const COVERED_AFTER = 1000;

/**
 * For a picker of the phone, which takes a moment to appear: a hasty second tap opens no other one, and is answered with
 * nothing. After that moment it opens again, whether or not the first has ever answered.
 */
export function openOnce<Args extends unknown[], Answer>(open: (...args: Args) => Promise<Answer>) {
  let openedAt = Number.NEGATIVE_INFINITY;
  return async (...args: Args): Promise<Answer | undefined> => {
    if (performance.now() - openedAt < COVERED_AFTER) return undefined;
    openedAt = performance.now();
    try {
      return await open(...args);
    } finally {
      openedAt = Number.NEGATIVE_INFINITY;
    }
  };
}
