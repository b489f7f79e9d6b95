import { type QueryKey, useQuery, useQueryClient } from '@tanstack/react-query';
import { RequestError } from '#/services/requestClient';

type Options = {
  /** Waits with the request until this holds. */
  when?: boolean;
};

/** An answer this young, in ms, is the one that was asked for while the screen was being drawn. */
export const JUST_ASKED = 1000;

/**
 * The answer to one question. `key` names everything that the question depends on (date, class, tab, keyword): when it
 * changes, a late answer to the earlier question can't land under the new one.
 */
export function useRequest<Answer>(key: QueryKey, request: () => Promise<Answer>, { when = true }: Options = {}) {
  const options = {
    queryKey: key,
    // The cache takes no `undefined`, and some answers are empty.
    queryFn: async () => ({ answer: await request() }),
    staleTime: JUST_ASKED,
    retry: false,
  };
  const cache = useQueryClient();
  // The request is under way before the screen has drawn.
  if (when && !cache.getQueryState(key)) void cache.prefetchQuery(options);
  const query = useQuery({ ...options, enabled: when });
  return {
    // A lost connection leaves what was read before; a refusal takes it away: the record may have been deleted.
    data: isRefusal(query.error) ? undefined : query.data?.answer,
    isLoading: query.isFetching,
    hasFailed: query.isError,
    reload: () => void query.refetch(),
  };
}

const isRefusal = (error: unknown) =>
  error instanceof RequestError && error.status !== undefined && error.status >= 400 && error.status < 500;
