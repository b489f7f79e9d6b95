import { type ComponentProps, type ReactElement, useEffect, useState } from 'react';
import { Empty, ErrorBlock } from '#/kit';
import { withoutRepeats } from '#/utils/withoutRepeats';
import { FooterLine, Loading, RefreshListView, RefreshState } from './RefreshListView';
import { useAnswerCache } from './useAnswerCache';
import type { More } from './usePaging';
import type { RequestState } from './useRequest';

/** What `usePaging` returns, or `useRequest` where one answer is the whole list. */
export type ListRequest<Answer> = RequestState<Answer> & Partial<More>;

type Rows<Row> =
  | { request: ListRequest<readonly Row[]>; data?: undefined }
  /** Pass `data` if the rows are built from the answer. */
  | { request: ListRequest<unknown>; data: readonly Row[] };

type ListProps<Row> = ComponentProps<typeof RefreshListView<Row>>;

type Props<Row> = Omit<ListProps<Row>, 'data' | 'refreshState' | 'onHeaderRefresh' | 'onFooterRefresh'> &
  Rows<Row> & {
    /** Stands in place of the rows when there are none. */
    empty?: ReactElement;
    /** Shown after a failure in place of the default text, unless the platform has given a reason. */
    failure?: string;
  };

/**
 * The list for rows from the platform: shows the state of their request, reloads after a pull, and loads the next page at the
 * end. With an `emptyDataText` it has the empty view and the footer of `RefreshListView`, without one those of the kit.
 */
export function PagedList<Row>(all: Props<Row>) {
  const { request, data: _, empty = <Empty />, failure, ...props } = all;
  const rows = (all.data === undefined ? all.request.data : all.data) ?? [];
  const keyExtractor = props.keyExtractor && ownKeys(props.keyExtractor);
  const data = request.loadMore && keyExtractor ? withoutRepeats(rows, keyExtractor) : rows;
  // The state that the user has caused by loading something. Reloads that start by themselves don't change how the list looks.
  const [requestedState, setRequestedState] = useState<RefreshState>();
  const { isLoading, hasFailed, loadMore } = request;
  const answers = useAnswerCache();
  useEffect(() => {
    if (!isLoading) setRequestedState(undefined);
  }, [isLoading]);
  const reload = (state: RefreshState) => {
    setRequestedState(state);
    void answers.retry(request.reload);
  };
  const loadNext = (state: RefreshState) => {
    if (isLoading || hasFailed) setRequestedState(state);
    if (hasFailed) answers.retry(() => loadMore?.());
    else loadMore?.();
  };
  const refreshState = stateOf(request, data.length, requestedState);
  const isPlain = props.emptyDataText === undefined;
  const emptyView = (state: RefreshState) => {
    if (state === RefreshState.Failure)
      return <ErrorBlock text={request.refusal || failure} onRetry={() => reload(RefreshState.FirstRefreshing)} />;
    return state === RefreshState.FirstRefreshing ? <Loading /> : empty;
  };
  return (
    <RefreshListView
      data={data}
      refreshState={refreshState}
      onHeaderRefresh={reload}
      onFooterRefresh={loadMore ? loadNext : hasFailed ? reload : undefined}
      {...(isPlain && kitFooters)}
      emptyView={isPlain || request.refusal ? emptyView : undefined}
      onEndReachedThreshold={0.2}
      {...props}
      keyExtractor={keyExtractor}
    />
  );
}

type KeyOf<Row> = (row: Row, place: number) => string;

/** Rows without an id get keys by their position: with the same key, all but one would be dropped as repeats. */
const ownKeys =
  <Row,>(keyOf: KeyOf<Row>): KeyOf<Row> =>
  (row, place) => {
    const key = keyOf(row, place);
    return key === 'undefined' || key === 'null' ? `place ${place}` : key;
  };

const kitFooters = {
  footerRefreshingText: '加载中……',
  footerNoMoreDataComponent: <FooterLine text="没有更多数据了" />,
};

function stateOf(request: ListRequest<unknown>, rows: number, requestedState?: RefreshState) {
  const { isLoading, isLoadingMore, hasFailed, refusal, hasMore, answeredAt } = request;
  if (isLoadingMore) return RefreshState.FooterRefreshing;
  if (isLoading && requestedState !== undefined) return requestedState;
  if (isLoading && answeredAt === 0) return RefreshState.FirstRefreshing;
  // An empty list that fails to reload still shows as empty.
  if (hasFailed && (rows > 0 || refusal !== undefined || answeredAt === 0)) return RefreshState.Failure;
  if (rows === 0) return RefreshState.EmptyData;
  return hasMore === false ? RefreshState.NoMoreData : RefreshState.Idle;
}
