import { toast } from '#/kit';

/** What comes of it; where it fails the user is told `why`, and nothing comes back. */
export const orSay = <Answer>(work: Promise<Answer>, why: string): Promise<Answer | undefined> =>
  work.catch(() => {
    toast.hide(); // what was said a moment ago would keep this from being seen
    toast.middle(why);
    return undefined;
  });
