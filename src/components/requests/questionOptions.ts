import { type Question, withoutGaps } from '#/services/question';
import type { Sender } from './useSender';

/** An answer this young, in ms, is the one that was asked for while the screen was being drawn. */
export const JUST_ASKED = 1000;

/** Stands before the keys of answers that are held. */
export const HELD = 'held';

/**
 * What holds an answer, so that it doesn't change under its user: it is read once, and never asked for again by itself. A page
 * that begins with it, such as a form, reads it anew the next time; in a feed it is kept as long as the feed.
 */
export type Hold = 'page' | 'feed';

/** How the cache asks a question, and by what it knows the answer. One that is held has an answer of its own. */
export const optionsOf = <Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: Args,
  { account, send }: Sender,
  hold?: Hold,
) => ({
  queryKey: [hold ? HELD : 'answer', account, question.id, args],
  async queryFn() {
    const answer = await send(() => question(...args));
    return Array.isArray(answer) ? (withoutGaps(answer) as Answer) : answer;
  },
  staleTime: hold === 'feed' ? Number.POSITIVE_INFINITY : JUST_ASKED,
  ...(hold === 'page' && { gcTime: 0 }), // forgotten with the page
  retry: false, // the question has repeated itself
});
