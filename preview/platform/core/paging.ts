import { number, optional, read } from './fields.ts';

/** Returns the requested page of a list, counted from 1. The API has two names for the page's length. */
export function pageOf<T>(rows: T[], source: unknown, size = 20): { list: T[] } {
  const { page, perPage, pageSize } = read(source, {
    page: optional(number('页码', 1), 1),
    perPage: optional(number('每页条数', 1)),
    pageSize: optional(number('每页条数', 1)),
  });
  const length = perPage ?? pageSize ?? size;
  return { list: rows.slice((page - 1) * length, page * length) };
}

/** Returns the page that begins at `pageToken`: a row's index, or -1 for the first page. */
export function pageFrom<Row>(rows: Row[], { pageToken, perPage }: { pageToken: number; perPage: number }) {
  const start = Math.max(0, pageToken);
  return { rows: rows.slice(start, start + perPage), nextPageToken: String(Math.min(start + perPage, rows.length)) };
}
