import { isChanged } from '#/components/requests/checkSeen';
import { RequestError } from '#/services/requestClient';

/** What somebody has read and pays in spite of: each thing is asked once for a purchase. */
export type Consent = ReturnType<typeof openConsent>;

export function openConsent(ask: (words: string) => Promise<boolean>) {
  const known = new Set<string>();
  let news: string | undefined;
  return {
    /** Whether the user knows these words already; otherwise they are what is asked next. */
    covers(words: string | undefined) {
      if (!words || known.has(words)) return true;
      news = words;
      return false;
    },
    /** Asks what wasn't covered. Returns whether the user wants to pay all the same. */
    async widens() {
      const words = news;
      news = undefined;
      if (!words || !(await ask(words))) return false;
      known.add(words);
      return true;
    },
  };
}

export const UNKNOWN = '暂时无法确认是否已购买';

/**
 * What the platform can't tell keeps nobody from buying, maybe for ever: they know that much, and decide. Without a connection
 * or a login they can't buy anyway.
 */
export function orUnknown(error: unknown): typeof UNKNOWN {
  if (!(error instanceof RequestError) || [undefined, 401].includes(error.status) || isChanged(error)) throw error;
  return UNKNOWN;
}
