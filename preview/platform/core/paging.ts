import { number, optional, read } from './fields.ts';

/** The page of a list that a query or a body asks for, from 1 on. Its length has two names in the API. */
export function pageOf<T>(rows: T[], source: unknown, size = 20): { list: T[] } {
  const { page, perPage, pageSize } = read(source, {
    page: optional(number('页码', 1), 1),
    perPage: optional(number('每页条数', 1)),
    pageSize: optional(number('每页条数', 1)),
  });
  const length = perPage ?? pageSize ?? size;
  return { list: rows.slice((page - 1) * length, page * length) };
}

/** The page of a list that begins at a token: a row's place, or "-1" for the first. */
export function pageFrom<Row>(rows: Row[], { pageToken, perPage }: { pageToken: number; perPage: number }) {
  const start = Math.max(0, pageToken);
  return { rows: rows.slice(start, start + perPage), nextPageToken: String(Math.min(start + perPage, rows.length)) };
}
