/** Puts each item under the column that is shorter by then, the left one first. Later items move no earlier ones. */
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
