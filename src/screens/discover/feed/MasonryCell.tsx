import { memo, type ReactElement, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { type StoreApi, useStore } from 'zustand';

/** The part of a list that is drawn, from its top. */
export type Window = { top: number; bottom: number };

type Props<Item> = {
  item: Item;
  index: number;
  /** Keep it the same function from one drawing to the next, or every cell is drawn again. */
  renderItem: (item: Item, index: number) => ReactElement;
  shown: StoreApi<Window>;
  /** Stays in the page once it has been drawn. */
  isKept: boolean;
};

/** Draws its item while that is near what the reader sees, and keeps its room free else. */
function Cell<Item>({ item, index, renderItem, shown, isKept }: Props<Item>) {
  const [place, setPlace] = useState<{ y: number; height: number }>();
  const isNear = useStore(
    shown,
    ({ top, bottom }) => isKept || !place || (place.y < bottom && place.y + place.height > top),
  );
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width === 0) return; // a browser measures late: a page that is covered by then has no sizes
    if (layout.y !== place?.y || layout.height !== place.height) setPlace({ y: layout.y, height: layout.height });
  };
  return (
    <View onLayout={measure} style={!isNear && { height: place?.height }}>
      {isNear && renderItem(item, index)}
    </View>
  );
}

export const MasonryCell = memo(Cell) as typeof Cell;
