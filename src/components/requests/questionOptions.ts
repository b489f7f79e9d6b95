import { type Question, withoutGaps } from '#/services/question';
import type { Sender } from './useSender';

/** An answer this young, in ms, is the one that was asked for while the screen was being drawn. */
export const JUST_ASKED = 1000;

/** Stands before the keys of what a form or a feed holds: it doesn't change under its user. */
export const EDITED = 'edited';

/** Why an answer isn't asked for again by itself: a form edits it, or it stands in a feed. */
export type Hold = 'edited' | 'still';

/** How the cache asks a question, and by what it knows the answer. One that is held has an answer of its own. */
export const optionsOf = <Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: Args,
  { account, send }: Sender,
  hold?: Hold,
) => ({
  queryKey: [hold ? EDITED : 'answer', account, question.id, args],
  async queryFn() {
    const answer = await send(() => question(...args));
    return Array.isArray(answer) ? (withoutGaps(answer) as Answer) : answer;
  },
  staleTime: hold === 'still' ? Number.POSITIVE_INFINITY : JUST_ASKED,
  ...(hold === 'edited' && { gcTime: 0 }), // forgotten as soon as nobody edits it
  retry: false, // the question has repeated itself
});
