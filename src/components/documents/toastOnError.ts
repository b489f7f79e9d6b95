import { toast } from '#/kit';

/** Returns the result of `work`. If that fails, tells the user `why` and returns undefined. */
export const toastOnError = <Answer>(work: Promise<Answer>, why: string): Promise<Answer | undefined> =>
  work.catch(() => {
    toast.hide(); // while an earlier toast is shown, a new one is ignored
    toast.middle(why);
    return undefined;
  });
