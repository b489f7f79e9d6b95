import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import type { Question } from '#/services/question';
import { RequestError } from '#/services/requestClient';
import { type Sender, useSender } from './useSender';

type Options = {
  /** Waits with the question until this holds. */
  when?: boolean;
  /** For what the user is going to change: an answer that was kept from earlier may be older than the last save. */
  isEdited?: boolean;
};

/** How a question stands, for `Loaded` and `PagedList`. */
export type RequestState<Answer> = {
  /** Missing until there is one. */
  data?: Answer;
  isLoading: boolean;
  hasFailed: boolean;
  /** Why the platform refuses to answer, in its own words. */
  refusal?: string;
  reload: () => Promise<unknown>;
};

/** An answer this young, in ms, is the one that was asked for while the screen was being drawn. */
export const JUST_ASKED = 1000;

/** The answer to one question. When `args` change, a late answer to the earlier ones can't land under the new ones. */
export function useRequest<Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: NoInfer<Args>,
  { when = true, isEdited = false }: Options = {},
): Omit<RequestState<Answer>, 'reload'> & {
  /** Answers what came, or nothing where that failed. */
  reload: () => Promise<Answer | undefined>;
  /** Shows what has just been saved, until the next answer. */
  correct: (edit: (before: Answer) => Answer) => void;
} {
  const options = optionsOf(question, args, useSender(), isEdited);
  const cache = useQueryClient();
  const state = cache.getQueryState(options.queryKey);
  // The question is under way before the screen has drawn.
  if (when && !state) void cache.prefetchQuery(options);
  const query = useQuery({ ...options, enabled: when, retryOnMount: !hasJustFailed(state) });
  const refusal = isRefusal(query.error) ? query.error.message : undefined;
  return {
    // A lost connection leaves what was read before; a refusal takes it away: the record may have been deleted.
    data: refusal === undefined ? query.data : undefined,
    refusal,
    isLoading: query.isFetching,
    hasFailed: query.isError,
    reload: async () => {
      const { data, isError } = await query.refetch();
      return isError ? undefined : data;
    },
    correct(edit) {
      cache.setQueryData(options.queryKey, (before?: Answer) => (before === undefined ? before : edit(before)));
      // An answer on its way may be older than what was saved.
      if (cache.isFetching({ queryKey: options.queryKey, exact: true })) void query.refetch();
    },
  };
}

/** For a stack's table: what a screen asks by `useRequest` first. */
export const asksFor =
  <Args extends unknown[], Answer>(question: Question<Args, Answer>, args: NoInfer<Args>): AskAhead =>
  (cache, sender) =>
    cache.prefetchQuery(optionsOf(question, args, sender));

const optionsOf = <Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: Args,
  { account, send }: Sender,
  isEdited = false,
) => ({
  queryKey: [isEdited ? 'edited' : 'answer', account, question.id, args],
  queryFn: () => send(() => question(...args)),
  staleTime: JUST_ASKED,
  ...(isEdited && { gcTime: 0 }), // forgotten as soon as nobody edits it
  retry: false, // the question has repeated itself
});

/** Sends a question before the screen that asks it is drawn. */
export type AskAhead = (cache: QueryClient, sender: Sender) => Promise<void>;

/** A question that was sent ahead and failed isn't sent again when its screen is there. */
export const hasJustFailed = (state: { status: string; errorUpdatedAt: number } | undefined) =>
  state?.status === 'error' && Date.now() - state.errorUpdatedAt < JUST_ASKED;

/** The platform has understood, and says no. */
export const isRefusal = (error: unknown): error is RequestError =>
  error instanceof RequestError && error.status !== undefined && error.status >= 400 && error.status < 500;
