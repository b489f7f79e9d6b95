import type { CursorPage } from '#/services/question';

/** Maps a page of a list to the next one, if both came in the same response. */
const followers = new WeakMap<object, CursorPage<unknown>>();

/** Splits one large answer into pages of a list. Returns the first; `followerOf(page)` is the next one. */
export function divide<Row>({ rows, next }: CursorPage<Row>, pageSize: number, asked: number): CursorPage<Row> {
  if (rows.length <= pageSize) return { rows, next, mayHaveMore: rows.length >= asked };
  const page = { rows: rows.slice(0, pageSize) };
  followers.set(page, divide({ rows: rows.slice(pageSize), next }, pageSize, asked - pageSize));
  return page;
}

export const followerOf = <Row>(page: CursorPage<Row>) => followers.get(page) as CursorPage<Row> | undefined;
