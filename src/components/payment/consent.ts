import { isChanged } from '#/components/requests/checkUnchanged';
import { RequestError } from '#/services/requestClient';

/** The warnings that the user has accepted for one purchase: each is shown only once. */
export type Consent = ReturnType<typeof createConsent>;

export function createConsent(ask: (warning: string) => Promise<boolean>) {
  const accepted = new Set<string>();
  let pending = new Set<string>();
  return {
    /** Returns whether the user has accepted all these warnings before. If not, `askUser` asks about the others. */
    isAccepted(...warnings: (string | undefined)[]) {
      pending = new Set(warnings.flatMap((warning) => (warning && !accepted.has(warning) ? warning : [])));
      return pending.size === 0;
    },
    /** Asks about the warnings for which `isAccepted` has returned false. Returns whether the user still wants to pay. */
    async askUser() {
      const warnings = [...pending];
      pending = new Set();
      if (warnings.length === 0 || !(await ask(warnings.join('\n')))) return false;
      for (const warning of warnings) accepted.add(warning);
      return true;
    },
  };
}

/** The warning if the platform can't say what the user has bought. Also stands for the result of a check that has failed. */
export const UNKNOWN = '暂时无法确认是否已购买';

/**
 * For a failed check before paying: returns `UNKNOWN`, and the user decides, because a check that always fails must not block
 * buying for ever. Rethrows errors with which nobody can buy anyway: no connection, no login, or changed data.
 */
export function orUnknown(error: unknown): typeof UNKNOWN {
  if (!(error instanceof RequestError) || [undefined, 401].includes(error.status) || isChanged(error)) throw error;
  return UNKNOWN;
}
