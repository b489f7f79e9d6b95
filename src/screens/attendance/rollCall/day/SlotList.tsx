import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '#/components/requests/PagedList';
import type { RequestState } from '#/components/requests/useRequest';
import { Text } from '#/kit';
import type { CheckInSlot, Role } from '#/screens/attendance/requests/types';
import { keyOf, rowsOf, type SlotRow, stillOpen } from '#/screens/attendance/rollCall/slots';
import { DailyStatisticsItem } from './DailyStatisticsItem';
import { SLOT_ROW_HEIGHT, SlotPersonRow } from './SlotPersonRow';

type Props = { slots: RequestState<CheckInSlot[]>; role: Role; day: string };

/** The slots of a day. The people of open slots are rows of the same list, so that only the visible ones are rendered. */
export function SlotList({ slots, role, day }: Props) {
  const [openKeys, setOpenKeys] = useState<readonly string[]>([]);
  const [previous, setPrevious] = useState(slots.data);
  if (slots.data !== previous) {
    setPrevious(slots.data);
    // Only after a reload. After another search there is no data at first: slots whose counts differ are closed then.
    if (previous && slots.data) setOpenKeys(stillOpen(openKeys, previous, slots.data));
  }
  const rows = useMemo(() => rowsOf(slots.data ?? [], openKeys), [slots.data, openKeys]);
  const heads = useMemo(() => rows.flatMap(({ person }, index) => (person === undefined ? [index] : [])), [rows]);

  const renderRow = useCallback(
    ({ item }: { item: SlotRow }) => {
      const { slot, slotKey } = item;
      if (item.person === undefined) {
        const toggle = () =>
          setOpenKeys((before) =>
            before.includes(slotKey) ? before.filter((each) => each !== slotKey) : [...before, slotKey],
          );
        return <DailyStatisticsItem itemData={slot} isOpen={item.isOpen} onPress={toggle} />;
      }
      if (item.person === null) return <Nobody />;
      return <SlotPersonRow person={item.person} slot={slot} role={role} day={day} />;
    },
    [role, day],
  );

  return (
    <PagedList
      request={slots}
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderRow}
      getItemLayout={layoutOf}
      stickyHeaderIndices={heads}
      emptyDataText="暂时没有相关数据"
    />
  );
}

const layoutOf = (_: unknown, index: number) => ({ index, offset: index * SLOT_ROW_HEIGHT, length: SLOT_ROW_HEIGHT });

const Nobody = () => (
  <View style={styles.nobody}>
    <Text variant="p2" color="gray300">
      暂时没有相关数据
    </Text>
  </View>
);

const styles = StyleSheet.create({
  nobody: { height: SLOT_ROW_HEIGHT, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
});
