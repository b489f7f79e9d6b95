import { type QueryKey, useQuery } from '@tanstack/react-query';

type Options = {
  /** Waits with the request until this holds. */
  when?: boolean;
};

/**
 * The answer to one question. `key` names everything that the question depends on (date, class, tab, keyword): when it
 * changes, a late answer to the earlier question can't land under the new one.
 */
export function useRequest<Answer>(key: QueryKey, request: () => Promise<Answer>, { when = true }: Options = {}) {
  const query = useQuery({
    queryKey: key,
    // The cache takes no `undefined`, and some answers are empty.
    queryFn: async () => ({ answer: await request() }),
    enabled: when,
    staleTime: 0,
    retry: false,
  });
  return {
    data: query.data?.answer,
    isLoading: query.isFetching,
    hasFailed: query.isError,
    reload: () => void query.refetch(),
  };
}
