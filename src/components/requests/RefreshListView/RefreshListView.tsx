import { memo, type ReactElement, type Ref, useCallback, useState } from 'react';
import type { FlatListProps, ListRenderItemInfo, FlatList as NativeList } from 'react-native';
import { FlatList } from '#/kit';
import { Footer, type FooterProps } from './Footer';
import { Loading } from './Loading';
import { NoData } from './NoData';
import { PullToRefresh } from './PullToRefresh';
import { RefreshState } from './RefreshState';
import { useFilledList } from './useFilledList';

type Props<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem'> &
  FooterProps & {
    data: readonly Item[];
    /** Has to be the same function on each render, or all rows re-render. */
    renderItem: (info: ListRenderItemInfo<Item>) => ReactElement | null;
    /** Reloads the first page. Without it, the list can't be pulled down. */
    onHeaderRefresh?: (state: RefreshState) => void;
    emptyDataText?: string;
    /** Renders what an empty list shows, in place of the default. */
    emptyView?: (state: RefreshState) => ReactElement;
    _ListHeaderComponent?: ReactElement | null;
    listRef?: Ref<NativeList<Item>>;
  };

/** Three screens of rows above and below the visible one: more would make long scrolls slower. */
const WINDOW = 7;

/**
 * The list of nearly every list screen. It loads nothing itself: its parent, usually a `PagedList`, passes the rows and the
 * state, and loads the first or the next page when asked. All other props go to the `FlatList`, and override those set here.
 */
export const RefreshListView = memo(List) as typeof List;

function List<Item>({ initialNumToRender = 10, ...props }: Props<Item>) {
  const { data, renderItem, refreshState, onHeaderRefresh, onFooterRefresh, extraData } = props;
  const { _ListHeaderComponent, listRef, emptyDataText = '暂时没有相关数据', emptyView, onRefresh, ...others } = props;

  // While an empty list reloads after a pull, it keeps showing what it showed before.
  const [lastState, setLastState] = useState(refreshState);
  if (refreshState !== RefreshState.HeaderRefreshing && refreshState !== lastState) setLastState(refreshState);

  const reload = () => {
    if (refreshState === RefreshState.HeaderRefreshing || refreshState === RefreshState.FooterRefreshing) return;
    onHeaderRefresh?.(RefreshState.HeaderRefreshing);
  };
  const onPullDown = onRefresh ?? (onHeaderRefresh && reload);

  const canLoadNext = data.length > 0 && refreshState === RefreshState.Idle;
  const loadNext = () => onFooterRefresh?.(RefreshState.FooterRefreshing);
  const measures = useFilledList(canLoadNext, loadNext);

  const renderRow = useCallback(
    (info: ListRenderItemInfo<Item>) => <Row {...info} renderItem={renderItem} extraData={extraData} />,
    [renderItem, extraData],
  );

  return (
    <FlatList
      ref={listRef}
      initialNumToRender={initialNumToRender}
      windowSize={WINDOW}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled" // or the first tap on a search result would only close a phone's keyboard
      contentContainerStyle={{ flexGrow: 1 }}
      refreshControl={
        onPullDown && (
          <PullToRefresh refreshing={refreshState === RefreshState.HeaderRefreshing} onRefresh={onPullDown} />
        )
      }
      onEndReachedThreshold={0.1}
      onEndReached={() => canLoadNext && loadNext()}
      {...measures}
      ListHeaderComponent={_ListHeaderComponent ?? undefined}
      ListEmptyComponent={emptyView?.(lastState) ?? ownEmptyView(lastState, emptyDataText, onHeaderRefresh)}
      ListFooterComponent={<Footer {...props} initialNumToRender={initialNumToRender} />}
      {...others}
      renderItem={renderRow}
    />
  );
}

function ownEmptyView(state: RefreshState, text: string, onHeaderRefresh: Props<unknown>['onHeaderRefresh']) {
  if (state === RefreshState.FirstRefreshing) return <Loading />;
  if (state !== RefreshState.Failure) return <NoData noDataText={text} />;
  return <NoData noDataText="发生错误" onRefresh={() => onHeaderRefresh?.(RefreshState.FirstRefreshing)} />;
}

/** A `FlatList` re-renders its rows whenever its window moves; this skips those that haven't changed. */
const Row = memo(RowView) as typeof RowView;

function RowView<Item>({
  renderItem,
  extraData: _,
  ...info
}: ListRenderItemInfo<Item> & Pick<Props<Item>, 'renderItem' | 'extraData'>) {
  return renderItem(info);
}
