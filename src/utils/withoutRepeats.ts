/** Removes repeated rows: if new rows are added while a list is loaded page by page, some rows come again on the next page. */
export function withoutRepeats<Row>(rows: readonly Row[], keyOf: (row: Row, place: number) => string) {
  const firsts = new Map<string, Row>();
  for (const [place, row] of rows.entries()) {
    const key = keyOf(row, place);
    if (!firsts.has(key)) firsts.set(key, row);
  }
  return firsts.size === rows.length ? rows : [...firsts.values()];
}
