import { type ComponentProps, useCallback } from 'react';
import { PagedList } from '#/components/requests/PagedList';
import type { TickStore } from '#/components/school/ticks';
import type { SlotPerson } from '#/screens/attendance/requests/types';
import { CHECK_ROW_HEIGHT } from '#/screens/common/picker/CheckRow';
import { SelectPersonItem } from './SelectPersonItem';

type Props = Pick<ComponentProps<typeof PagedList<SlotPerson>>, 'request'> & {
  people: readonly SlotPerson[];
  ticks: TickStore;
};

/** The people of a slot, to be ticked. */
export function SelectPersonList({ request, people, ticks }: Props) {
  const renderPerson = useCallback(
    ({ item }: { item: SlotPerson }) => <SelectPersonItem item={item} ticks={ticks} />,
    [ticks],
  );
  return (
    <PagedList
      request={request}
      data={people}
      keyExtractor={({ userId }) => String(userId)}
      renderItem={renderPerson}
      getItemLayout={placeOf}
      initialNumToRender={16}
      emptyDataText="暂时没有相关数据"
      keyboardShouldPersistTaps="handled"
    />
  );
}

const placeOf = (_: unknown, index: number) => ({
  index,
  offset: index * CHECK_ROW_HEIGHT,
  length: CHECK_ROW_HEIGHT,
});
