import type { ComponentProps } from 'react';
import { Empty, ErrorBlock } from '#/kit';
import { FooterLine, Loading, RefreshListView, RefreshState } from './RefreshListView';

type Props<Row> = ComponentProps<typeof RefreshListView<Row>>;

/** The list for `usePaging`, whose answer is spread into it: a `RefreshListView` that shows the kit's own blocks. */
export function PagedList<Row>(props: Props<Row>) {
  return (
    <RefreshListView
      ListEmptyComponent={<NoRows {...props} />}
      onEndReachedThreshold={0.2}
      footerRefreshingText="加载中……"
      footerNoMoreDataComponent={end}
      {...props}
    />
  );
}

const end = <FooterLine text="没有更多数据了" />;

function NoRows({ refreshState, onHeaderRefresh }: Pick<Props<never>, 'refreshState' | 'onHeaderRefresh'>) {
  if (refreshState === RefreshState.Failure)
    return <ErrorBlock onRetry={() => onHeaderRefresh?.(RefreshState.FirstRefreshing)} />;
  return refreshState === RefreshState.FirstRefreshing ? <Loading /> : <Empty />;
}
