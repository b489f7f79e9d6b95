import type { CursorPage, Page } from '#/services/question';

/**
 * Says what a page is asked with. Some lists go on from the last row of the page before, some by a cursor beside the rows:
 * `(_, last) => [{ lastId: last?.id ?? '0' }]`, `({ cursor = '-1' }) => [{ pageToken: cursor }]`.
 */
export type ArgsOf<Args, Row> = (page: Page, last?: Row) => Args;

/** What the next page is asked with; nothing when the list has ended. */
export function nextPage<Args, Row>(argsOf: ArgsOf<Args, Row>, pageSize: number, pages: readonly CursorPage<Row>[]) {
  const { rows, next: cursor, mayGoOn = rows.length >= pageSize } = pages.at(-1) ?? { rows: [] };
  if (!mayGoOn) return undefined;
  // Some answer a page past the last one with the last one again.
  if (JSON.stringify(rows) === JSON.stringify(pages.at(-2)?.rows)) return undefined;
  const args = argsOf({ page: pages.length + 1, pageSize, cursor: cursor || undefined }, rows.at(-1));
  // A last row without an id, or a page without a cursor, would bring the first page again, without end.
  const isFirst = JSON.stringify(args) === JSON.stringify(argsOf({ page: 1, pageSize }));
  return isFirst ? undefined : { args };
}
