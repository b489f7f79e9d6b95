import { type QueryKey, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { RefreshState } from './RefreshListView/RefreshState';
import { JUST_ASKED } from './useRequest';

type Options<Row> = {
  /** Everything that the question depends on: when it changes, an answer to the earlier question is dropped. */
  key: QueryKey;
  /** An answer without a list is an empty page. */
  load: (page: number) => Promise<readonly Row[] | undefined>;
  /** A shorter page ends the list. */
  pageSize?: number;
  /** Loads nothing by itself until this holds; a pull does. */
  when?: boolean;
};

/**
 * Drives a `PagedList`: pages from 1, reloads when the screen gains focus, and after a failure asks again for the page
 * that failed. Spread the answer into the list; the screen says only which request and how a row looks.
 */
export function usePaging<Row>({ key, load, pageSize = 10, when = true }: Options<Row>) {
  const options = {
    queryKey: key,
    queryFn: async ({ pageParam }: { pageParam: number }) => {
      const rows = await load(pageParam);
      return Array.isArray(rows) ? (rows as readonly Row[]) : [];
    },
    initialPageParam: 1,
    getNextPageParam: (last: readonly Row[], pages: readonly (readonly Row[])[]) =>
      last.length < pageSize ? undefined : pages.length + 1,
    staleTime: JUST_ASKED,
    retry: false,
  };
  const cache = useQueryClient();
  // The request is under way before the screen has drawn.
  if (when && !cache.getQueryState(key)) void cache.prefetchInfiniteQuery(options);
  const query = useInfiniteQuery({ ...options, enabled: when });
  const { refetch, fetchNextPage } = query;
  const [isPulled, setIsPulled] = useState(false);

  useReturn(() => when && void refetch());

  const data = useMemo(() => query.data?.pages.flat() ?? [], [query.data]);
  return {
    data,
    refreshState: stateOf(query, data.length, isPulled),
    onHeaderRefresh: (state: RefreshState) => {
      setIsPulled(state === RefreshState.HeaderRefreshing);
      // Who pulls stands at the top: the pages further down would cost a request each.
      void cache.prefetchInfiniteQuery({ ...options, staleTime: 0, pages: 1 }).finally(() => setIsPulled(false));
    },
    onFooterRefresh: () => void (query.isRefetchError ? refetch() : fetchNextPage()),
  };
}

type Query = { isFetching: boolean; isFetchingNextPage: boolean; isError: boolean; hasNextPage: boolean };

function stateOf(query: Query, rows: number, isPulled: boolean): RefreshState {
  if (query.isFetchingNextPage) return RefreshState.FooterRefreshing;
  if (query.isFetching) return isPulled ? RefreshState.HeaderRefreshing : RefreshState.FirstRefreshing;
  if (query.isError) return RefreshState.Failure;
  if (rows === 0) return RefreshState.EmptyData;
  return query.hasNextPage ? RefreshState.Idle : RefreshState.NoMoreData;
}
