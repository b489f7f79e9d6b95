import type { CursorPage } from '#/services/question';

/** Maps a page of a list to the next one, if both came in the same response. */
const nextParts = new WeakMap<object, CursorPage<unknown>>();

/**
 * Splits one large answer into pages of a list. Returns the first; `nextPartOf(page)` is the next one. The list goes on after the
 * last one, even if it is short: the platform may send fewer rows at once than were requested.
 */
export function splitAnswer<Row>({ rows, next }: CursorPage<Row>, pageSize: number): CursorPage<Row> {
  if (rows.length <= pageSize) return { rows, next, mayHaveMore: true };
  const page = { rows: rows.slice(0, pageSize) };
  nextParts.set(page, splitAnswer({ rows: rows.slice(pageSize), next }, pageSize));
  return page;
}

export const nextPartOf = <Row>(page: CursorPage<Row>) => nextParts.get(page) as CursorPage<Row> | undefined;
