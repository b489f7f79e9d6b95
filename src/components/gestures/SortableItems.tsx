import { useState } from 'react';
import { View } from 'react-native';
import Sortable from 'react-native-sortables';
import type { SortableGridProps } from '#/components/controls/SortableGrid';
import { keysOf } from '#/utils/keysOf';

/** What a `SortableGrid` is built of. */
export function SortableItems<Item>({
  items,
  nameOf,
  columns = 1,
  gap = 0,
  onSort,
  children,
}: SortableGridProps<Item>) {
  // A browser ends a mouse's drag with a click, which the item must not hear.
  const [isMoving, setIsMoving] = useState(false);
  const keys = keysOf(items.map(nameOf));
  const rows = items.map((item, place) => ({ key: keys[place] ?? '', item }));
  return (
    <Sortable.Grid
      data={rows}
      columns={columns}
      rowGap={gap}
      columnGap={gap}
      activeItemScale={columns > 1 ? 1.1 : 1.03}
      inactiveItemOpacity={1}
      overDrag={columns > 1 ? 'both' : 'vertical'}
      onDragStart={() => setIsMoving(true)}
      onDragEnd={({ data, fromIndex, toIndex }) => {
        setIsMoving(false);
        if (fromIndex !== toIndex) onSort(data.map(({ item }) => item));
      }}
      renderItem={({ item: { item }, index }) => (
        <View pointerEvents={isMoving ? 'none' : 'auto'}>{children(item, index)}</View>
      )}
    />
  );
}
