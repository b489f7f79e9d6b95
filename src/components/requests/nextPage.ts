import type { CursorPage, Page } from '#/services/question';

/**
 * Returns the arguments for the request of a page. Some lists continue from the last row of the page before, some by a cursor
 * that comes beside the rows: `(_, last) => [{ lastId: last?.id ?? '0' }]`, `({ cursor = '-1' }) => [{ pageToken: cursor }]`.
 */
export type ArgsOf<Args, Row> = (page: Page, last?: Row) => Args;

/** Returns the arguments for the next page, or undefined if the list has ended. */
export function nextPage<Args, Row>(argsOf: ArgsOf<Args, Row>, pageSize: number, pages: readonly CursorPage<Row>[]) {
  const { rows, next: cursor, mayHaveMore = rows.length >= pageSize } = pages.at(-1) ?? { rows: [] };
  if (!mayHaveMore) return undefined;
  // Some endpoints return the last page again when asked for one after it.
  if (JSON.stringify(rows) === JSON.stringify(pages.at(-2)?.rows)) return undefined;
  const args = argsOf({ page: pages.length + 1, pageSize, cursor: cursor || undefined }, rows.at(-1));
  // Without an id in the last row, or without a cursor, the first page would load again and again.
  const isFirst = JSON.stringify(args) === JSON.stringify(argsOf({ page: 1, pageSize }));
  return isFirst ? undefined : { args };
}
