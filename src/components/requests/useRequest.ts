import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { Question } from '#/services/question';
import { RequestError } from '#/services/requestClient';
import { useSender } from './useSender';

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
  reload: () => Promise<unknown>;
};

/** An answer this young, in ms, is the one that was asked for while the screen was being drawn. */
export const JUST_ASKED = 1000;

/** The answer to one question. When `args` change, a late answer to the earlier ones can't land under the new ones. */
export function useRequest<Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: NoInfer<Args>,
  { when = true, isEdited = false }: Options = {},
): RequestState<Answer> {
  const { account, send } = useSender();
  const options = {
    queryKey: [isEdited ? 'edited' : 'answer', account, question.id, args],
    queryFn: () => send(() => question(...args)),
    staleTime: JUST_ASKED,
    ...(isEdited && { gcTime: 0 }), // forgotten as soon as nobody edits it
    retry: false, // the question has repeated itself
  };
  const cache = useQueryClient();
  // The question is under way before the screen has drawn.
  if (when && !cache.getQueryState(options.queryKey)) void cache.prefetchQuery(options);
  const query = useQuery({ ...options, enabled: when });
  return {
    // A lost connection leaves what was read before; a refusal takes it away: the record may have been deleted.
    data: isRefusal(query.error) ? undefined : query.data,
    isLoading: query.isFetching,
    hasFailed: query.isError,
    reload: () => query.refetch(),
  };
}

const isRefusal = (error: unknown) =>
  error instanceof RequestError && error.status !== undefined && error.status >= 400 && error.status < 500;
