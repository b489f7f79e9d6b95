import { memo, type ReactElement, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { type StoreApi, useStore } from 'zustand';

/** The part of the list that is rendered, in points from the top of the columns, which start below the list's header. */
export type RenderedPart = { top: number; bottom: number };

type Props<Item> = {
  item: Item;
  index: number;
  /** Pass a stable function: a new one re-renders every cell. */
  renderItem: (item: Item, index: number) => ReactElement;
  renderedPart: StoreApi<RenderedPart>;
  /** Stays mounted once it has been rendered. */
  staysMounted: boolean;
};

/** Renders its item only near the visible part of the list; elsewhere it is an empty box of the same height. */
function Cell<Item>({ item, index, renderItem, renderedPart, staysMounted }: Props<Item>) {
  const [box, setBox] = useState<{ y: number; height: number }>();
  const isNear = useStore(
    renderedPart,
    ({ top, bottom }) => staysMounted || !box || (box.y < bottom && box.y + box.height > top),
  );
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width === 0) return; // browsers measure late: a page that is covered by then has the size 0
    if (layout.y !== box?.y || layout.height !== box.height) setBox({ y: layout.y, height: layout.height });
  };
  return (
    <View onLayout={measure} style={!isNear && { height: box?.height }}>
      {isNear && renderItem(item, index)}
    </View>
  );
}

export const MasonryCell = memo(Cell) as typeof Cell;
