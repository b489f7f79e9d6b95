import type { ReactNode } from 'react';
import { GestureWidgets } from '#/components/gestures/GestureWidgets';

export type SortableGridProps<Item> = {
  items: readonly Item[];
  /** Returns what identifies an item: its id or address. */
  idOf: (item: Item) => string;
  /** 1 makes a list, whose rows move up and down only. */
  columns?: number;
  gap?: number;
  /** Called with all items in their new order, which the caller renders; not called if the order stays the same. */
  onSort: (items: Item[]) => void;
  children: (item: Item, index: number) => ReactNode;
};

/** Items that the user can reorder: after a long press, an item follows the finger. */
export const SortableGrid = <Item,>(props: SortableGridProps<Item>) => (
  <GestureWidgets>{({ SortableItems }) => <SortableItems {...props} />}</GestureWidgets>
);
