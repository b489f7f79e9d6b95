/**
 * Removes repeated rows: if new rows are added while a list is loaded page by page, some rows come again on the next page. Each
 * keeps its first place, and gets its newest data.
 */
export function withoutRepeats<Row>(rows: readonly Row[], keyOf: (row: Row, place: number) => string) {
  const latest = new Map(rows.map((row, place) => [keyOf(row, place), row]));
  return latest.size === rows.length ? rows : [...latest.values()];
}
