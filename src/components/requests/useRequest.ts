import { type QueryClient, useQueries, useQuery, useQueryClient } from '@tanstack/react-query';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import type { Question } from '#/services/question';
import { RequestError } from '#/services/requestClient';
import { phoneTime } from '#/utils/platformTime';
import { type Hold, JUST_ASKED, optionsOf } from './questionOptions';
import { type Sender, useSender } from './useSender';

export type RequestOptions = {
  /** The request isn't sent before this is true. */
  when?: boolean;
  /** Delays the request for a moment, as on a tab that isn't in front yet; it counts as loading meanwhile. */
  isWaiting?: boolean;
  /** For data that must not change under the user: 'page' for what a form starts with, 'feed' for what stands above a feed. */
  hold?: Hold;
  /** Isn't cached after it has left the page, so that old data never appears while new data loads. */
  isUncached?: boolean;
};

/** The state of a request, for `Loaded` and `PagedList`. */
export type RequestState<Answer> = {
  /** Undefined until it has loaded. */
  data?: Answer;
  isLoading: boolean;
  hasFailed: boolean;
  /** When the data was loaded, in ms, by `phoneTime`; 0 before that. */
  answeredAt: number;
  /** If the platform has refused the request: its reason, or "" if it gave none. */
  refusal?: string;
  reload: () => Promise<unknown>;
};

/**
 * Loads the answer to a question. Reloads it when the user comes back to the page, and after each change that `useAction` sends
 * from any page. When `args` change, a late answer for the old ones is never shown.
 */
export function useRequest<Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: NoInfer<Args>,
  { when: isWanted = true, isWaiting = false, hold, isUncached }: RequestOptions = {},
): Omit<RequestState<Answer>, 'reload'> & {
  /** Resolves with the new answer, or undefined if that failed. */
  reload: () => Promise<Answer | undefined>;
} {
  const options = { ...optionsOf(question, args, useSender(), hold), ...(isUncached && { gcTime: 0 }) };
  const when = isWanted && !isWaiting;
  const cache = useQueryClient();
  const state = cache.getQueryState(options.queryKey);
  // Sends the request while the screen renders, not only afterwards.
  if (when && !state) void cache.prefetchQuery(options);
  const query = useQuery({ ...options, enabled: when, retryOnMount: !hasJustFailed(state) });
  useOnReturn(() => when && !hold && void query.refetch({ cancelRefetch: false }));
  const refusal = refusalOf(query.error);
  return {
    // After a lost connection the old data stays; after a refusal it disappears: the record may have been deleted.
    data: refusal === undefined ? query.data : undefined,
    refusal,
    answeredAt: query.dataUpdatedAt,
    isLoading: query.isFetching || (isWanted && isWaiting),
    hasFailed: query.isError,
    reload: async () => {
      const { data, isError } = await query.refetch();
      return isError ? undefined : data;
    },
  };
}

/** The same request with its answer converted by `read`. */
export const mapped = <Answer, Shown>(
  request: RequestState<Answer>,
  read: (answer: Answer) => Shown,
): RequestState<Shown> => ({ ...request, data: request.data === undefined ? undefined : read(request.data) });

/** Sends one question with several sets of arguments. Returns the answers in the same order, each undefined until it loads. */
export function useRequests<Args extends unknown[], Answer>(question: Question<Args, Answer>, all: NoInfer<Args>[]) {
  const sender = useSender();
  const queries = useQueries({ queries: all.map((args) => optionsOf(question, args, sender)) });
  useOnReturn(() => {
    for (const query of queries) void query.refetch({ cancelRefetch: false });
  });
  return queries.map((query) => query.data);
}

/** For `prefetch` in a stack's table: sends the first `useRequest` of a screen ahead. */
export const prefetchRequest =
  <Args extends unknown[], Answer>(question: Question<Args, Answer>, args: NoInfer<Args>): Prefetch =>
  (cache, sender) =>
    cache.prefetchQuery(optionsOf(question, args, sender));

/** Sends a request before the screen that needs it has rendered. */
export type Prefetch = (cache: QueryClient, sender: Sender) => Promise<void>;

/** Whether a request that was sent ahead has just failed: the screen doesn't send it again when it mounts. */
export const hasJustFailed = (state: { status: string; errorUpdatedAt: number } | undefined) =>
  state?.status === 'error' && phoneTime() - state.errorUpdatedAt < JUST_ASKED;

/** See `refusal` of `RequestState`. */
export const refusalOf = (error: unknown) =>
  error instanceof RequestError && error.isRefusal ? error.platformMessage : undefined;
