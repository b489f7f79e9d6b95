import { number, optional, read } from '../../core/fields.ts';

/** A page of a list, as the shop's service sends it. */
export function shopPage<Row>(rows: Row[], query: unknown) {
  const { page, per_page } = read(query, {
    page: optional(number('页码', 1), 1),
    per_page: optional(number('每页条数', 1), 15),
  });
  return { current_page: page, total: rows.length, data: rows.slice((page - 1) * per_page, page * per_page) };
}
