import { toast } from '#/kit';

/** Returns the result of a promise. If the promise rejects, shows the message and returns undefined. */
export const toastOnError = <Answer>(promise: Promise<Answer>, message: string): Promise<Answer | undefined> =>
  promise.catch(() => {
    toast.hide(); // while an earlier toast is shown, a new one is ignored
    toast.middle(message);
    return undefined;
  });
