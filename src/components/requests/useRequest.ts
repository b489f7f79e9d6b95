import { type QueryClient, useQueries, useQuery, useQueryClient } from '@tanstack/react-query';
import { useReturn } from '#/components/navigation/useReturn';
import type { Question } from '#/services/question';
import { RequestError } from '#/services/requestClient';
import { type Hold, JUST_ASKED, optionsOf } from './questionOptions';
import { type Sender, useSender } from './useSender';

export type RequestOptions = {
  /** Waits with the question until this holds. */
  when?: boolean;
  /** Holds it back for a moment, as on a tab that isn't in front yet: until then it counts as on its way. */
  isWaiting?: boolean;
  /** For what may not change under its user: what a form begins with ('page'), or what stands over a feed ('feed'). */
  hold?: Hold;
  /** Is forgotten when it leaves the page: what stood there earlier is never shown again, not even while it loads. */
  isPassing?: boolean;
};

/** How a question stands, for `Loaded` and `PagedList`. */
export type RequestState<Answer> = {
  /** Missing until there is one. */
  data?: Answer;
  isLoading: boolean;
  hasFailed: boolean;
  /** When it came, in ms; 0 until it has. */
  answeredAt: number;
  /** Why the platform refuses to answer, in its own words; "" where it has none. */
  refusal?: string;
  reload: () => Promise<unknown>;
};

/**
 * The answer to one question, as it stands: it is asked again when the user comes back to the page, and after each change
 * that `useAction` sends, whichever page sends it. When `args` change, a late answer to the earlier ones can't land under
 * the new ones.
 */
export function useRequest<Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: NoInfer<Args>,
  { when: isWanted = true, isWaiting = false, hold, isPassing }: RequestOptions = {},
): Omit<RequestState<Answer>, 'reload'> & {
  /** Returns what came, or nothing where that failed. */
  reload: () => Promise<Answer | undefined>;
} {
  const options = { ...optionsOf(question, args, useSender(), hold), ...(isPassing && { gcTime: 0 }) };
  const when = isWanted && !isWaiting;
  const cache = useQueryClient();
  const state = cache.getQueryState(options.queryKey);
  // The question is under way before the screen has drawn.
  if (when && !state) void cache.prefetchQuery(options);
  const query = useQuery({ ...options, enabled: when, retryOnMount: !hasJustFailed(state) });
  useReturn(() => when && !hold && void query.refetch({ cancelRefetch: false }));
  const refusal = refusalOf(query.error);
  return {
    // A lost connection leaves what was read before; a refusal takes it away: the record may have been deleted.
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

/** A request whose answer is shown in another form. */
export const mapped = <Answer, Shown>(
  request: RequestState<Answer>,
  read: (answer: Answer) => Shown,
): RequestState<Shown> => ({ ...request, data: request.data === undefined ? undefined : read(request.data) });

/** The answers to one question that is asked several times, in the same order; one that is still missing is `undefined`. */
export function useRequests<Args extends unknown[], Answer>(question: Question<Args, Answer>, all: NoInfer<Args>[]) {
  const sender = useSender();
  const queries = useQueries({ queries: all.map((args) => optionsOf(question, args, sender)) });
  useReturn(() => {
    for (const query of queries) void query.refetch({ cancelRefetch: false });
  });
  return queries.map((query) => query.data);
}

/** For a stack's table: what a screen asks by `useRequest` first. */
export const asksFor =
  <Args extends unknown[], Answer>(question: Question<Args, Answer>, args: NoInfer<Args>): AskAhead =>
  (cache, sender) =>
    cache.prefetchQuery(optionsOf(question, args, sender));

/** Sends a question before the screen that asks it is drawn. */
export type AskAhead = (cache: QueryClient, sender: Sender) => Promise<void>;

/** A question that was sent ahead and failed isn't sent again when its screen is there. */
export const hasJustFailed = (state: { status: string; errorUpdatedAt: number } | undefined) =>
  state?.status === 'error' && Date.now() - state.errorUpdatedAt < JUST_ASKED;

/** See `refusal` of `RequestState`. */
export const refusalOf = (error: unknown) =>
  error instanceof RequestError && error.isRefusal ? error.words : undefined;
