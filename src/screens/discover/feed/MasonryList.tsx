import { type ReactElement, type ReactNode, useMemo, useRef, useState } from 'react';
import { type NativeScrollEvent, StyleSheet, View } from 'react-native';
import { createStore } from 'zustand';
import { FooterLine, Loading, PullToRefresh } from '#/components/requests/RefreshListView';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import type { Pages } from '#/components/requests/usePaging';
import { ErrorBlock, Pressable, ScrollView } from '#/kit';
import { deviceHeight, unitWidth } from '#/theme';
import { MasonryCell, type RenderedPart } from './MasonryCell';
import { placeInColumns } from './placeInColumns';

type Props<Item> = {
  request: Pages<unknown>;
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** An estimate: placing an item can't wait for its picture. */
  heightOf: (item: Item) => number;
  /** Pass a stable function: a new one re-renders every item. */
  renderItem: (item: Item, index: number) => ReactElement;
  /** Whether an item stays mounted when it is scrolled far away. */
  staysMounted?: (item: Item) => boolean;
  header?: ReactNode;
  empty: ReactElement;
  /** Shown below the last item, when all pages are loaded. */
  endText?: string;
  /** The height of what covers the list's end, such as the host's tab bar. */
  bottomInset?: number;
  /** Called on each pull to refresh, which reloads `request` by itself. */
  onPull?: () => void;
};

/** Two columns of cards. Only cards near the visible part are rendered, so that a long feed scrolls smoothly. */
export function MasonryList<Item>({
  request,
  items,
  header,
  empty,
  endText = '',
  bottomInset = 0,
  ...props
}: Props<Item>) {
  const { keyOf, heightOf, renderItem, staysMounted, onPull } = props;
  const { isLoading, hasFailed, hasMore, isLoadingMore, loadMore } = request;
  const columns = useMemo(() => placeInColumns(items, heightOf), [items, heightOf]);
  const [renderedPart] = useState(() => createStore<RenderedPart>(() => renderedPartAt(0)));
  const answers = useAnswerCache();
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && !isLoading) setIsPulled(false);

  const reload = () => {
    onPull?.();
    setIsPulled(true);
    void answers.retry(request.reload);
  };
  const columnsTop = useRef(0);
  const onScroll = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    if (layoutMeasurement.height === 0) return; // in a browser, a covered page has the size 0
    const next = renderedPartAt(contentOffset.y - columnsTop.current);
    if (next.top !== renderedPart.getState().top) renderedPart.setState(next);
    const remaining = contentSize.height - bottomInset - contentOffset.y - layoutMeasurement.height;
    if (remaining < LOAD_AHEAD && hasMore && !isLoading && !hasFailed) loadMore();
  };

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent)}
      refreshControl={<PullToRefresh refreshing={isPulled} onRefresh={reload} />}
      style={styles.list}
      contentContainerStyle={styles.page}
    >
      {header}
      {items.length === 0 ? (
        <View style={[styles.empty, { paddingBottom: bottomInset }]}>{emptyView(request, empty, reload)}</View>
      ) : (
        <View
          onLayout={({ nativeEvent }) => {
            columnsTop.current = nativeEvent.layout.y;
          }}
          style={styles.columns}
        >
          {columns.map((column, side) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a column has no id but its position
            <View key={side} style={styles.column}>
              {column.map(({ item, index }) => (
                <MasonryCell
                  key={keyOf(item)}
                  item={item}
                  index={index}
                  renderItem={renderItem}
                  renderedPart={renderedPart}
                  staysMounted={staysMounted?.(item) ?? false}
                />
              ))}
            </View>
          ))}
        </View>
      )}
      {items.length > 0 && (
        <View style={{ minHeight: 44 + bottomInset }}>
          {isLoadingMore ? (
            <FooterLine text="加载中..." isLoading />
          ) : hasFailed ? (
            <Pressable onPress={loadMore}>
              <FooterLine text="点击重新加载" />
            </Pressable>
          ) : (
            <FooterLine text={hasMore ? '' : endText} />
          )}
        </View>
      )}
    </ScrollView>
  );
}

function emptyView(
  { isLoading, hasFailed, refusal, answeredAt }: Pages<unknown>,
  empty: ReactElement,
  retry: () => void,
) {
  if (isLoading && (hasFailed || answeredAt === 0)) return <Loading />;
  return hasFailed ? <ErrorBlock text={refusal || '出错咯，加载失败！'} onRetry={retry} /> : empty;
}

/** How far before the end of the list the next page is loaded. */
const LOAD_AHEAD = deviceHeight;
/** The rendered part moves in steps of this height. */
const STEP = deviceHeight / 2;

const renderedPartAt = (offset: number): RenderedPart => {
  const top = Math.floor(offset / STEP) * STEP;
  return { top: top - 2 * deviceHeight, bottom: top + 3.5 * deviceHeight };
};

const styles = StyleSheet.create({
  list: { backgroundColor: '#FAFAFA' },
  page: { flexGrow: 1 },
  empty: { flex: 1, minHeight: 300 },
  columns: { flexDirection: 'row', justifyContent: 'center', paddingTop: 16 * unitWidth },
  column: { width: 366 * unitWidth },
});
