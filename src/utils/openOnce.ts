/** After this time, in ms, what was opened covers the screen. */
export const OPENING_TIME = 1000;

/**
 * For a picker of the phone, which takes a moment to appear. A quick second tap doesn't open another one, and gets undefined.
 * After that moment a tap opens the picker again, even if the first one has never returned.
 */
export function openOnce<Args extends unknown[], Answer>(open: (...args: Args) => Promise<Answer>) {
  let openedAt = Number.NEGATIVE_INFINITY;
  return async (...args: Args): Promise<Answer | undefined> => {
    if (performance.now() - openedAt < OPENING_TIME) return undefined;
    openedAt = performance.now();
    try {
      return await open(...args);
    } finally {
      openedAt = Number.NEGATIVE_INFINITY;
    }
  };
}
