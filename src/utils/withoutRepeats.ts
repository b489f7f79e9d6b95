/** New rows push others to the next page while a list is being read: they come again with it, and are shown once. */
export function withoutRepeats<Row>(rows: readonly Row[], keyOf: (row: Row, place: number) => string) {
  const firsts = new Map<string, Row>();
  for (const [place, row] of rows.entries()) {
    const key = keyOf(row, place);
    if (!firsts.has(key)) firsts.set(key, row);
  }
  return firsts.size === rows.length ? rows : [...firsts.values()];
}
