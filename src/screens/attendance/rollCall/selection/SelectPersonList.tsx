import { type ComponentProps, useCallback } from 'react';
import { commonImages } from '#/assets/images/common';
import { CHECK_ROW_HEIGHT } from '#/components/choosing/CheckRow';
import { TickRow } from '#/components/choosing/TickRow';
import type { TickStore } from '#/components/choosing/ticks';
import { PagedList } from '#/components/requests/PagedList';
import type { SlotPerson } from '#/screens/attendance/requests/types';

type Props = Pick<ComponentProps<typeof PagedList<SlotPerson>>, 'request'> & {
  people: readonly SlotPerson[];
  ticks: TickStore;
};

/** The people of a slot, to be ticked. */
export function SelectPersonList({ request, people, ticks }: Props) {
  const renderPerson = useCallback(
    ({ item: { userId, name, avatar } }: { item: SlotPerson }) => (
      <TickRow id={String(userId)} ticks={ticks} title={name} picture={commonImages.babyHeaderIcon} avatar={avatar} />
    ),
    [ticks],
  );
  return (
    <PagedList
      request={request}
      data={people}
      keyExtractor={({ userId }) => String(userId)}
      renderItem={renderPerson}
      getItemLayout={layoutOf}
      initialNumToRender={16}
      emptyDataText="暂时没有相关数据"
      footerNoMoreDataText=""
      keyboardShouldPersistTaps="handled"
    />
  );
}

const layoutOf = (_: unknown, index: number) => ({
  index,
  offset: index * CHECK_ROW_HEIGHT,
  length: CHECK_ROW_HEIGHT,
});
