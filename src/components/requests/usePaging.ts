import { type InfiniteData, type QueryClient, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { type CursorPage, type Question, withoutGaps } from '#/services/question';
import { divide, followerOf } from './atOnce';
import { type ArgsOf, nextPage } from './nextPage';
import { HELD, JUST_ASKED } from './questionOptions';
import { type AskAhead, hasJustFailed, type RequestState, refusalOf } from './useRequest';
import { type Sender, useSender } from './useSender';

type Options = {
  /** A shorter page ends the list. */
  pageSize?: number;
  /** Loads nothing by itself until this holds; a pull does. */
  when?: boolean;
  /** As that of `useRequest`. */
  isWaiting?: boolean;
  /** For a feed, in which everybody keeps the place: what is loaded isn't asked again by itself, on no return or change. */
  hold?: 'feed';
  /**
   * For a list that gets shorter while it is read, such as reviews: the pages that are loaded are read again before the next
   * one, which would otherwise skip the rows that have moved up.
   */
  isWorkedOff?: boolean;
  /** Reads what is loaded again in one question: for short pages, of which many are soon loaded. */
  isReadAtOnce?: boolean;
};

type ListQuestion<Args extends unknown[], Row> = Question<Args, readonly Row[] | CursorPage<Row>>;

/** How a list goes on. */
export type More = {
  hasMore: boolean;
  isLoadingMore: boolean;
  /** Asks for the next page, or again for the one that failed. */
  loadMore: () => void;
};

export type Pages<Row> = RequestState<readonly Row[]> &
  More & {
    data: readonly Row[];
    /**
     * Asks again for all pages that are loaded, so that the user keeps the place and the ticks. Returns what came, or nothing
     * where that failed.
     */
    refresh: () => Promise<readonly Row[] | undefined>;
  };

/** Drives a `PagedList`, page after page. What is shown is asked again as `useRequest` does it. */
// `| []` makes the compiler take `[…]` for a list of arguments.
export function usePaging<Args extends unknown[] | [], Row>(
  question: ListQuestion<Args, Row>,
  argsOf: ArgsOf<NoInfer<Args>, NoInfer<Row>>,
  { pageSize = 10, when: isWanted = true, isWaiting = false, hold, isWorkedOff, isReadAtOnce = false }: Options = {},
): Pages<Row> {
  const when = isWanted && !isWaiting;
  const sender = useSender();
  const options = optionsOf(question, argsOf, pageSize, sender, { hold, isReadAtOnce });
  const cache = useQueryClient();
  const state = cache.getQueryState(options.queryKey);
  // The question is under way before the screen has drawn.
  if (when && !state) void cache.prefetchInfiniteQuery(options);
  const query = useInfiniteQuery({ ...options, enabled: when, retryOnMount: !hasJustFailed(state) });
  const { refetch, fetchNextPage } = query;

  useReturn(() => when && !hold && void refetch({ cancelRefetch: false }));
  const goOn = async () => {
    // The next page waits for those before it: it would end their reading.
    const { data: before } = query.isFetching || isWorkedOff ? await refetch({ cancelRefetch: false }) : query;
    const { data, hasNextPage, isSuccess } = await fetchNextPage({ cancelRefetch: false });
    // A change has had those read again in its place.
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
      // An answer on its way may be older than what the list is reloaded for.
      const itself = { queryKey: options.queryKey, exact: true };
      if (cache.isFetching(itself) > 0) await cache.cancelQueries(itself);
      // The pages further down would cost a request each.
      const first = optionsOf(question, argsOf, pageSize, sender, { hold });
      await cache.prefetchInfiniteQuery({ ...first, staleTime: 0, pages: 1 });
    },
    hasMore: query.hasNextPage,
    isLoadingMore: query.isFetchingNextPage,
    loadMore: () => void (query.isRefetchError ? refetch() : goOn()),
  };
}

const rowsOf = <Row>(pages: readonly CursorPage<Row>[] = []) => withoutGaps(pages.flatMap(({ rows }) => rows));

/** For a stack's table: the list that a screen asks for by `usePaging` first. */
export const asksForPages =
  <Args extends unknown[] | [], Row>(
    question: ListQuestion<Args, Row>,
    argsOf: ArgsOf<NoInfer<Args>, NoInfer<Row>>,
    pageSize = 10,
  ): AskAhead =>
  (cache, sender) =>
    cache.prefetchInfiniteQuery(optionsOf(question, argsOf, pageSize, sender));

/** What a page is asked with, or the page itself where it has come with the one before. */
type Param<Args, Row> = { args: Args; isFirst?: boolean; page?: CursorPage<Row> };

const optionsOf = <Args extends unknown[] | [], Row>(
  question: ListQuestion<Args, Row>,
  argsOf: ArgsOf<Args, Row>,
  pageSize: number,
  { account, send }: Sender,
  { hold, isReadAtOnce }: Pick<Options, 'hold' | 'isReadAtOnce'> = {},
) => {
  const first: Param<Args, Row> = { args: argsOf({ page: 1, pageSize }), isFirst: true };
  const queryKey = [hold ? HELD : 'pages', account, question.id, first.args];
  return {
    queryKey,
    queryFn: async ({ pageParam, client }: { pageParam: Param<Args, Row>; client: QueryClient }) => {
      if (pageParam.page) return pageParam.page;
      const isWhole = isReadAtOnce && pageParam.isFirst;
      const held = isWhole ? rowsOf(client.getQueryData<InfiniteData<CursorPage<Row>>>(queryKey)?.pages).length : 0;
      const asked = Math.max(pageSize, held);
      const args = isWhole ? argsOf({ page: 1, pageSize: asked }) : pageParam.args;
      const answer = await send(() => question(...args)).catch((error: unknown) => {
        // Only the first page speaks for the list: it stays when a further one is refused.
        throw pageParam.isFirst ? error : new Error('a further page has failed', { cause: error });
      });
      const page: CursorPage<Row> = 'rows' in answer ? answer : { rows: answer };
      if (!Array.isArray(page.rows)) return { rows: [] };
      return asked > pageSize && page.rows.length <= asked ? divide(page, pageSize, asked) : page;
    },
    initialPageParam: first,
    getNextPageParam(last: CursorPage<Row>, pages: readonly CursorPage<Row>[]): Param<Args, Row> | undefined {
      const page = followerOf(last);
      return page ? { args: first.args, page } : nextPage(argsOf, pageSize, pages);
    },
    staleTime: hold ? Number.POSITIVE_INFINITY : JUST_ASKED,
    retry: false, // the question has repeated itself
  };
};
