import type { ReactNode } from 'react';
import { GestureWidgets } from '#/components/gestures/GestureWidgets';

export type SortableGridProps<Item> = {
  items: readonly Item[];
  /** What tells an item from the others: its id or address. */
  nameOf: (item: Item) => string;
  /** 1 makes a list, whose rows move up and down only. */
  columns?: number;
  gap?: number;
  /** Gets all items in their new order, which the caller draws; not called for an item that is put back. */
  onSort: (items: Item[]) => void;
  children: (item: Item, place: number) => ReactNode;
};

/** Items that are put in another order by hand: one that is held for a moment follows the finger. */
export const SortableGrid = <Item,>(props: SortableGridProps<Item>) => (
  <GestureWidgets>{({ SortableItems }) => <SortableItems {...props} />}</GestureWidgets>
);
