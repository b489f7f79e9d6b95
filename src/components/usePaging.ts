import { useFocusEffect } from '@react-navigation/native';
import { type QueryKey, useInfiniteQuery, usePrefetchInfiniteQuery } from '@tanstack/react-query';
import { useCallback, useMemo, useRef, useState } from 'react';
import { RefreshState } from './RefreshListView/RefreshState';

type Options<Row> = {
  /** Everything that the question depends on: when it changes, an answer to the earlier question is dropped. */
  key: QueryKey;
  load: (page: number) => Promise<readonly Row[]>;
  /** A shorter page ends the list. */
  pageSize?: number;
};

/**
 * Drives a `RefreshListView`: pages from 1, reloads when the screen gains focus, and after a failure asks again for
 * the page that failed. Spread the answer into the list; the screen says only which request and how a row looks.
 */
export function usePaging<Row>({ key, load, pageSize = 10 }: Options<Row>) {
  const options = {
    queryKey: key,
    queryFn: ({ pageParam }: { pageParam: number }) => load(pageParam),
    initialPageParam: 1,
    getNextPageParam: (last: readonly Row[], pages: readonly (readonly Row[])[]) =>
      last.length < pageSize ? undefined : pages.length + 1,
    retry: false,
  };
  usePrefetchInfiniteQuery(options); // the request is under way before the screen has drawn
  const query = useInfiniteQuery(options);
  const { refetch, fetchNextPage } = query;
  const [isPulled, setIsPulled] = useState(false);

  const isFirstFocus = useRef(true);
  useFocusEffect(
    useCallback(() => {
      if (!isFirstFocus.current) void refetch();
      isFirstFocus.current = false;
    }, [refetch]),
  );

  const data = useMemo(() => query.data?.pages.flat() ?? [], [query.data]);
  return {
    data,
    refreshState: stateOf(query, data.length, isPulled),
    onHeaderRefresh: (state: RefreshState) => {
      setIsPulled(state === RefreshState.HeaderRefreshing);
      void refetch().finally(() => setIsPulled(false));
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
