import { useState } from 'react';
import { View } from 'react-native';
import Sortable from 'react-native-sortables';
import type { SortableGridProps } from '#/components/controls/SortableGrid';
import { keysOf } from '#/utils/keysOf';

/** The part of `SortableGrid` that needs the gesture libraries. */
export function SortableItems<Item>({ items, idOf, columns = 1, gap = 0, onSort, children }: SortableGridProps<Item>) {
  // Workaround: in react-native-sortables, an item gets stuck if the order of `data` changes while it is dragged or moves to its new
  // place, so this keeps the order until then. Remove it when a new order no longer does any harm.
  const [dragOrder, setDragOrder] = useState<readonly Item[]>();
  const shown = dragOrder ?? items;
  const keys = keysOf(shown.map(idOf));
  const rows = shown.map((item, index) => ({ key: keys[index] ?? '', item }));
  return (
    <Sortable.Grid
      data={rows}
      columns={columns}
      rowGap={gap}
      columnGap={gap}
      activeItemScale={columns > 1 ? 1.1 : 1.03}
      inactiveItemOpacity={1}
      overDrag={columns > 1 ? 'both' : 'vertical'}
      onDragStart={() => setDragOrder(items)}
      onDragEnd={({ data, fromIndex, toIndex }) => {
        const sorted = data.map(({ item }) => item);
        setDragOrder(sorted);
        if (fromIndex !== toIndex) onSort(sorted);
      }}
      onActiveItemDropped={() => setDragOrder(undefined)}
      renderItem={({ item: { item }, index }) => (
        // A browser ends a drag by mouse with a click, which must not reach the item.
        <View pointerEvents={dragOrder ? 'none' : 'auto'}>{children(item, index)}</View>
      )}
    />
  );
}
