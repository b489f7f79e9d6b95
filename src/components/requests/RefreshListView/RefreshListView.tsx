import { memo, type ReactElement, type Ref, useCallback, useState } from 'react';
import type { FlatListProps, ListRenderItemInfo, FlatList as NativeList } from 'react-native';
import { FlatList } from '#/kit';
import { Footer, type FooterProps } from './Footer';
import { Loading } from './Loading';
import { NoData } from './NoData';
import { PullToRefresh } from './PullToRefresh';
import { RefreshState } from './RefreshState';
import { useRoomBelow } from './useRoomBelow';

type Props<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem'> &
  FooterProps & {
    data: readonly Item[];
    /** Keep it the same function from one drawing to the next, or every row is drawn again. */
    renderItem: (info: ListRenderItemInfo<Item>) => ReactElement | null;
    /** Loads the first page again; without it there is no pull. */
    onHeaderRefresh?: (state: RefreshState) => void;
    emptyDataText?: string;
    /** Draws what stands in place of the rows when there are none, in place of the list's own blocks. */
    emptyView?: (state: RefreshState) => ReactElement;
    _ListHeaderComponent?: ReactElement | null;
    listRef?: Ref<NativeList<Item>>;
  };

/** Three screens of rows either side of the one that is seen: more of them make each step of a long scroll dearer. */
const WINDOW = 7;

/**
 * The list of nearly every list screen. It loads nothing itself: whoever draws it owns rows and state (`PagedList` does
 * it for you) and is asked for the first page or the next one. Every other input goes to the `FlatList`, and wins there.
 */
export const RefreshListView = memo(List) as typeof List;

function List<Item>({ initialNumToRender = 10, ...props }: Props<Item>) {
  const { data, renderItem, refreshState, onHeaderRefresh, onFooterRefresh, extraData } = props;
  const { _ListHeaderComponent, listRef, emptyDataText = '暂时没有相关数据', emptyView, onRefresh, ...others } = props;

  // A pull is no answer: what stands in place of the rows stays until there is one.
  const [before, setBefore] = useState(refreshState);
  if (refreshState !== RefreshState.HeaderRefreshing && refreshState !== before) setBefore(refreshState);

  const pull = () => {
    if (refreshState === RefreshState.HeaderRefreshing || refreshState === RefreshState.FooterRefreshing) return;
    onHeaderRefresh?.(RefreshState.HeaderRefreshing);
  };
  const onPull = onRefresh ?? (onHeaderRefresh && pull);

  const canGoOn = data.length > 0 && refreshState === RefreshState.Idle;
  const goOn = () => onFooterRefresh?.(RefreshState.FooterRefreshing);
  const measures = useRoomBelow(canGoOn, goOn);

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
      keyboardShouldPersistTaps="handled" // or on a phone the first tap on what a search has found would only close the keyboard
      contentContainerStyle={{ flexGrow: 1 }}
      refreshControl={
        onPull && <PullToRefresh refreshing={refreshState === RefreshState.HeaderRefreshing} onRefresh={onPull} />
      }
      onEndReachedThreshold={0.1}
      onEndReached={() => canGoOn && goOn()}
      {...measures}
      ListHeaderComponent={_ListHeaderComponent ?? undefined}
      ListEmptyComponent={emptyView?.(before) ?? ownEmptyView(before, emptyDataText, onHeaderRefresh)}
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

/** The `FlatList` draws its rows anew whenever it moves its window; this keeps those that haven't changed. */
const Row = memo(RowView) as typeof RowView;

function RowView<Item>({
  renderItem,
  extraData: _,
  ...info
}: ListRenderItemInfo<Item> & Pick<Props<Item>, 'renderItem' | 'extraData'>) {
  return renderItem(info);
}
