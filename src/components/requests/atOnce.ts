import type { CursorPage } from '#/services/question';

/** What has come together with a page, and follows it. */
const followers = new WeakMap<object, CursorPage<unknown>>();

/** Divides what was asked for at once into the pages of a list; returns the first, and `followerOf` the one behind another. */
export function divide<Row>({ rows, next }: CursorPage<Row>, pageSize: number, asked: number): CursorPage<Row> {
  if (rows.length <= pageSize) return { rows, next, mayGoOn: rows.length >= asked };
  const page = { rows: rows.slice(0, pageSize) };
  followers.set(page, divide({ rows: rows.slice(pageSize), next }, pageSize, asked - pageSize));
  return page;
}

export const followerOf = <Row>(page: CursorPage<Row>) => followers.get(page) as CursorPage<Row> | undefined;
