import type { ComponentProps } from 'react';
import { BottomBar } from '#/components/page/BottomBar';
import { PagedList } from '#/components/requests/PagedList';
import { Button } from '#/kit';
import type { Id } from '#/services/serviceAddresses';

type Row = { id: Id };
type ListProps<Item extends Row> = ComponentProps<typeof PagedList<Item>>;
type Props<Item extends Row> = Pick<ListProps<Item>, 'renderItem'> & {
  request: Extract<ListProps<Item>, { data?: undefined }>['request'];
  onConfirm: () => void;
};

/** A list of rows to tick, with a button to confirm. */
export const TickList = <Item extends Row>({ request, renderItem, onConfirm }: Props<Item>) => (
  <>
    <PagedList
      request={request}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderItem}
      emptyDataText="暂时没有相关数据"
      initialNumToRender={20}
    />
    {request.data && request.data.length > 0 && (
      <BottomBar>
        <Button size="large" title="确认" onPress={onConfirm} />
      </BottomBar>
    )}
  </>
);
