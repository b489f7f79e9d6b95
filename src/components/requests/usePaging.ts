import { type InfiniteData, type QueryClient, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { type CursorPage, type Question, withoutNulls } from '#/services/question';
import { type ArgsOf, nextPage } from './nextPage';
import { JUST_ASKED } from './questionOptions';
import { nextPartOf, splitAnswer } from './splitAnswer';
import { hasJustFailed, type Prefetch, type RequestState, refusalOf } from './useRequest';
import { type Sender, useSender } from './useSender';

type Options = {
  /** The number of rows in a page; a shorter page is the last one. */
  pageSize?: number;
  /** Nothing loads by itself before this is true; pulling the list down still loads it. */
  when?: boolean;
  /** See `useRequest`. */
  isWaiting?: boolean;
  /** For a feed, where the user must not lose the place: it doesn't reload on return or after a change. */
  hold?: 'feed';
  /**
   * For a list that gets shorter while the user works on it, such as reviews: the loaded pages reload before the next one
   * loads, which would otherwise skip the rows that have moved up.
   */
  isShrinking?: boolean;
  /** Reloads all loaded pages in one request: for short pages, of which the user soon has many. */
  reloadsInOneRequest?: boolean;
};

type ListQuestion<Args extends unknown[], Row> = Question<Args, readonly Row[] | CursorPage<Row>>;

/** How a list loads further pages. */
export type More = {
  hasMore: boolean;
  isLoadingMore: boolean;
  /** Loads the next page, or retries the one that failed. */
  loadMore: () => void;
};

export type Pages<Row> = RequestState<readonly Row[]> &
  More & {
    data: readonly Row[];
    /**
     * Reloads all loaded pages, so that the user keeps the place and the ticks. Resolves with the new rows, or undefined if
     * that failed.
     */
    refresh: () => Promise<readonly Row[] | undefined>;
  };

/** Loads a list page by page, for a `PagedList`. It reloads by itself as `useRequest` does. */
// `| []` makes TypeScript infer `[…]` as a tuple, not as an array.
export function usePaging<Args extends unknown[] | [], Row>(
  question: ListQuestion<Args, Row>,
  argsOf: ArgsOf<NoInfer<Args>, NoInfer<Row>>,
  {
    pageSize = 10,
    when: isWanted = true,
    isWaiting = false,
    hold,
    isShrinking,
    reloadsInOneRequest = false,
  }: Options = {},
): Pages<Row> {
  const when = isWanted && !isWaiting;
  const sender = useSender();
  const options = optionsOf(question, argsOf, pageSize, sender, { hold, reloadsInOneRequest });
  const cache = useQueryClient();
  const state = cache.getQueryState(options.queryKey);
  // Sends the request while the screen renders, not only afterwards.
  if (when && !state) void cache.prefetchInfiniteQuery(options);
  const query = useInfiniteQuery({ ...options, enabled: when, retryOnMount: !hasJustFailed(state) });
  const { refetch, fetchNextPage } = query;

  useOnReturn(() => when && !hold && void refetch({ cancelRefetch: false }));
  const loadNextPage = async () => {
    // The next page can't load while the pages before it reload.
    const { data: before } = query.isFetching || isShrinking ? await refetch({ cancelRefetch: false }) : query;
    const { data, hasNextPage, isSuccess } = await fetchNextPage({ cancelRefetch: false });
    // A change may have caused a reload instead of the next page: then that page is requested again.
    const isLeftOut = isSuccess && hasNextPage && data.pages.length === before?.pages.length;
    if (isLeftOut) await fetchNextPage({ cancelRefetch: false });
  };

  const refusal = refusalOf(query.error);
  const pages = refusal === undefined ? query.data?.pages : undefined;
  const refresh = async () => {
    const { data, isError } = await refetch();
    return isError ? undefined : rowsOf(data?.pages);
  };

  return {
    data: useMemo(() => rowsOf(pages), [pages]),
    answeredAt: query.dataUpdatedAt,
    isLoading: query.isFetching || (isWanted && isWaiting),
    hasFailed: query.isError,
    refusal,
    refresh,
    async reload() {
      // The answer to a request in flight may be older than the change that this reload is for.
      const itself = { queryKey: options.queryKey, exact: true };
      if (cache.isFetching(itself) > 0) await cache.cancelQueries(itself);
      // Only the first page: each further one would cost a request.
      const first = optionsOf(question, argsOf, pageSize, sender, { hold });
      await cache.prefetchInfiniteQuery({ ...first, staleTime: 0, pages: 1 });
    },
    hasMore: query.hasNextPage,
    isLoadingMore: query.isFetchingNextPage,
    loadMore: () => void (query.isRefetchError ? refetch() : loadNextPage()),
  };
}

const rowsOf = <Row>(pages: readonly CursorPage<Row>[] = []) => withoutNulls(pages.flatMap(({ rows }) => rows));

/** For `prefetch` in a stack's table: sends the first `usePaging` of a screen ahead. */
export const prefetchPaging =
  <Args extends unknown[] | [], Row>(
    question: ListQuestion<Args, Row>,
    argsOf: ArgsOf<NoInfer<Args>, NoInfer<Row>>,
    pageSize = 10,
  ): Prefetch =>
  (cache, sender) =>
    cache.prefetchInfiniteQuery(optionsOf(question, argsOf, pageSize, sender));

/** The arguments for the request of a page; or the page itself, if it came in the same response as the one before. */
type Param<Args, Row> = { args: Args; isFirst?: boolean; page?: CursorPage<Row> };

const optionsOf = <Args extends unknown[] | [], Row>(
  question: ListQuestion<Args, Row>,
  argsOf: ArgsOf<Args, Row>,
  pageSize: number,
  { account, send }: Sender,
  { hold, reloadsInOneRequest }: Pick<Options, 'hold' | 'reloadsInOneRequest'> = {},
) => {
  const first: Param<Args, Row> = { args: argsOf({ page: 1, pageSize }), isFirst: true };
  // `useRequest` may cache a single answer for the same question and arguments: the last word keeps the two apart.
  const queryKey = [hold ?? 'answer', account, question.id, first.args, 'pages'];
  return {
    queryKey,
    queryFn: async ({ pageParam, client }: { pageParam: Param<Args, Row>; client: QueryClient }) => {
      if (pageParam.page) return pageParam.page;
      const isWhole = reloadsInOneRequest && pageParam.isFirst;
      const loaded = isWhole ? rowsOf(client.getQueryData<InfiniteData<CursorPage<Row>>>(queryKey)?.pages).length : 0;
      const rowsRequested = Math.max(pageSize, loaded);
      const args = isWhole ? argsOf({ page: 1, pageSize: rowsRequested }) : pageParam.args;
      const answer = await send(() => question(...args)).catch((error: unknown) => {
        // Not thrown as a refusal, which would remove the whole list: the pages that have loaded stay.
        throw pageParam.isFirst ? error : new Error('a further page has failed', { cause: error });
      });
      const page: CursorPage<Row> = 'rows' in answer ? answer : { rows: answer };
      if (!Array.isArray(page.rows)) return { rows: [] };
      return page.rows.length > pageSize && page.rows.length <= rowsRequested ? splitAnswer(page, pageSize) : page;
    },
    initialPageParam: first,
    getNextPageParam(last: CursorPage<Row>, pages: readonly CursorPage<Row>[]): Param<Args, Row> | undefined {
      const page = nextPartOf(last);
      return page ? { args: first.args, page } : nextPage(argsOf, pageSize, pages);
    },
    staleTime: hold ? Number.POSITIVE_INFINITY : JUST_ASKED,
    retry: false, // `requestClient` already retries questions
  };
};
