import { type Question, withoutNulls } from '#/services/question';
import type { Sender } from './useSender';

/** An answer younger than this, in ms, was requested while the screen was opening, and isn't requested again. */
export const JUST_ASKED = 1000;

/**
 * A held answer loads once, so that it doesn't change under the user.
 * - 'page', as for a form: it loads again the next time the page opens, and after a refusal (`prepareFormReload`).
 * - 'feed': it stays cached as long as the feed.
 */
export type Hold = 'page' | 'feed';

/** A query's key begins with what it is held for, if it is held. */
export const holdOf = ({ queryKey: [start] }: { queryKey: readonly unknown[] }) =>
  start === 'page' || start === 'feed' ? start : undefined;

/** The query options for a question. A held answer has a cache entry of its own. */
export const optionsOf = <Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: Args,
  { account, send }: Sender,
  hold?: Hold,
) => ({
  queryKey: [hold ?? 'answer', account, question.id, args],
  async queryFn() {
    const answer = await send(() => question(...args));
    return Array.isArray(answer) ? (withoutNulls(answer) as Answer) : answer;
  },
  staleTime: hold === 'feed' ? Number.POSITIVE_INFINITY : JUST_ASKED,
  ...(hold === 'page' && { gcTime: 0 }), // removed from the cache when the page closes
  retry: false, // `requestClient` already retries questions
});
