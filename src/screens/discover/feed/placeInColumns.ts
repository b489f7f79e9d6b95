/** Adds each item to the shorter column, or to the left one if both are equal. Later items never move earlier ones. */
export function placeInColumns<Item>(items: readonly Item[], heightOf: (item: Item) => number) {
  const columns: { height: number; items: { item: Item; index: number }[] }[] = [
    { height: 0, items: [] },
    { height: 0, items: [] },
  ];
  for (const [index, item] of items.entries()) {
    const shorter = columns.reduce((least, column) => (column.height < least.height ? column : least));
    shorter.items.push({ item, index });
    shorter.height += heightOf(item);
  }
  return columns.map(({ items }) => items);
}
