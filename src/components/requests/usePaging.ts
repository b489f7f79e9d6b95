import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import type { Question } from '#/services/question';
import { type AskAhead, hasJustFailed, JUST_ASKED, type RequestState } from './useRequest';
import { type Sender, useSender } from './useSender';

type Page = { page: number; pageSize: number };

type Options = {
  /** A shorter page ends the list. */
  pageSize?: number;
  /** Loads nothing by itself until this holds; a pull does. */
  when?: boolean;
};

/** How a list goes on. */
export type More = {
  hasMore: boolean;
  isLoadingMore: boolean;
  /** Asks for the next page, or again for the one that failed. */
  loadMore: () => void;
};

export type Pages<Row> = RequestState<readonly Row[]> & More & { data: readonly Row[] };

/**
 * Drives a `PagedList`: pages from 1, and reloads when the screen gains focus. `argsOf` says what a page is asked with;
 * when that changes, a late answer to the earlier question can't land under the new one.
 */
// `| []` makes the compiler take `[…]` for a list of arguments.
export function usePaging<Args extends unknown[] | [], Row>(
  question: Question<Args, readonly Row[]>,
  argsOf: (page: Page) => NoInfer<Args>,
  { pageSize = 10, when = true }: Options = {},
): Pages<Row> {
  const options = optionsOf(question, argsOf, pageSize, useSender());
  const cache = useQueryClient();
  const state = cache.getQueryState(options.queryKey);
  // The question is under way before the screen has drawn.
  if (when && !state) void cache.prefetchInfiniteQuery(options);
  const query = useInfiniteQuery({ ...options, enabled: when, retryOnMount: !hasJustFailed(state) });
  const { refetch, fetchNextPage } = query;

  useReturn(() => when && void refetch());

  return {
    data: useMemo(() => query.data?.pages.flat() ?? [], [query.data]),
    isLoading: query.isFetching,
    hasFailed: query.isError,
    // The pages further down would cost a request each.
    reload: () => cache.prefetchInfiniteQuery({ ...options, staleTime: 0, pages: 1 }),
    hasMore: query.hasNextPage,
    isLoadingMore: query.isFetchingNextPage,
    loadMore: () => void (query.isRefetchError ? refetch() : fetchNextPage()),
  };
}

/** For a stack's table: the list that a screen asks for by `usePaging` first. */
export const asksForPages =
  <Args extends unknown[] | [], Row>(
    question: Question<Args, readonly Row[]>,
    argsOf: (page: Page) => NoInfer<Args>,
    pageSize = 10,
  ): AskAhead =>
  (cache, sender) =>
    cache.prefetchInfiniteQuery(optionsOf(question, argsOf, pageSize, sender));

const optionsOf = <Args extends unknown[] | [], Row>(
  question: Question<Args, readonly Row[]>,
  argsOf: (page: Page) => Args,
  pageSize: number,
  { account, send }: Sender,
) => ({
  queryKey: ['pages', account, question.id, argsOf({ page: 1, pageSize })],
  queryFn: async ({ pageParam }: { pageParam: number }) => {
    const rows = await send(() => question(...argsOf({ page: pageParam, pageSize })));
    return Array.isArray(rows) ? (rows as readonly Row[]) : [];
  },
  initialPageParam: 1,
  getNextPageParam: (last: readonly Row[], pages: readonly (readonly Row[])[]) =>
    last.length < pageSize ? undefined : pages.length + 1,
  staleTime: JUST_ASKED,
  retry: false, // the question has repeated itself
});
