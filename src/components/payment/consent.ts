import { isChanged } from '#/components/requests/checkUnchanged';
import { RequestError } from '#/services/requestClient';

/** The warnings that the user has accepted for one purchase: each is shown only once. */
export type Consent = ReturnType<typeof openConsent>;

export function openConsent(ask: (words: string) => Promise<boolean>) {
  const known = new Set<string>();
  let news: string | undefined;
  return {
    /** Returns true if there is no warning, or the user has already accepted it. Otherwise `widens` asks about it. */
    covers(words: string | undefined) {
      if (!words || known.has(words)) return true;
      news = words;
      return false;
    },
    /** Asks about the warning for which `covers` has returned false. Returns whether the user still wants to pay. */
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
 * For a failed check before paying: returns `UNKNOWN`, and the user decides, because a check that always fails must not block
 * buying for ever. Rethrows errors with which nobody can buy anyway: no connection, no login, or changed data.
 */
export function orUnknown(error: unknown): typeof UNKNOWN {
  if (!(error instanceof RequestError) || [undefined, 401].includes(error.status) || isChanged(error)) throw error;
  return UNKNOWN;
}
