import { id, list, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { catalogue, packages } from './catalogue.ts';
import { addBook, findByIsbn, knownTitle, PATH } from './library.ts';

/** Packages of books, which the library adds by the hundred. */
export const packageRoutes = [
  staffRoute('get', `${PATH}/packages/:id/books`, ({ world, params, query }) => {
    const books = titlesOf(world, params.id).map(({ isbn, title, author: bookAuthor, coverImageUrl }) => {
      const isImported = findByIsbn(world, isbn) !== undefined;
      return { isbn, title, bookAuthor, coverImageUrl, isImported };
    });
    return { isAllImported: books.every(({ isImported }) => isImported), books: pageOf(books, query, 10).list };
  }),

  staffRoute('post', `${PATH}/actions/import`, ({ world, body }) => {
    const { isbn = [], packageId } = read(body, {
      isbn: optional(list('图书', text('ISBN'))),
      packageId: optional(id('套餐')),
    });
    const titles = packageId
      ? titlesOf(world, packageId)
      : isbn.map((code) => knownTitle(world, code) ?? refuse(404, '没有找到此书信息'));
    // Books that the library has already stay unchanged, so the same package can be sent again.
    const missing = titles.filter((title) => !findByIsbn(world, title.isbn));
    for (const { ageCategory, tracks, film, guide, ...title } of missing.reverse()) addBook(world, title, 1);
  }),
];

const titlesOf = (world: World, packageId: number | string) =>
  catalogue(world).slice(0, packages.find((one) => one.id === Number(packageId))?.size ?? refuse(404, '该套餐不存在'));
