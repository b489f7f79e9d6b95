import { id, list, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, route, staffRoute } from '../../core/router.ts';
import { ages, categories, packages, timeRanges } from './catalogue.ts';
import {
  addBook,
  booksFor,
  briefOf,
  categoriesOf,
  findBook,
  findByIsbn,
  knownTitle,
  library,
  openLoans,
  PATH,
  recordOf,
} from './library.ts';
import type { Book } from './records.ts';

/** How many books each row of the library's home page shows. */
const SAMPLE = 6;

/** Reading and managing the library's books. */
export const shelfRoutes = [
  route('get', `${PATH}/home`, (call) => {
    const books = booksFor(call);
    return {
      audioItems: withMedia(call, books, 1).slice(0, SAMPLE).map(briefOf),
      videoItems: withMedia(call, books, 2).slice(0, SAMPLE).map(briefOf),
      bookItems: books.slice(0, SAMPLE).map(briefOf),
    };
  }),

  route('get', `${PATH}/categories`, (call) => {
    const { withBooks, limit, ageCategory } = read(call.query, {
      withBooks: optional(text('是否包含图书'), 'false'),
      limit: optional(number('数量', 1), SAMPLE),
      ageCategory: optional(id('年龄段'), 0),
    });
    const books = ofAge(call, booksFor(call), ageCategory);
    return {
      categories: categories.map(({ icon, ...category }) => ({
        ...category,
        iconUrl: `${call.world.mediaUrl}/production/icons/${icon}.png`,
        ...(withBooks === 'true' && { books: ofCategory(books, category.id).slice(0, limit).map(briefOf) }),
      })),
    };
  }),

  route('get', `${PATH}/enums`, ({ query }) => {
    const { enumType } = read(query, { enumType: oneOf('类型', [1, 2, 4]) });
    return { enums: { 1: packages, 2: ages, 4: timeRanges }[enumType].map(({ id, name }) => ({ id, name })) };
  }),

  route('get', PATH, (call) => {
    const filters = read(call.query, {
      keyword: optional(text('书名'), ''),
      search: optional(text('书名'), ''),
      isbn: optional(text('ISBN'), ''),
      categoryId: optional(id('分类'), 0),
      ageCategory: optional(id('年龄段'), 0),
      bookTypes: optional(oneOf('类型', [1, 2])),
    });
    const searchText = filters.keyword || filters.search;
    const all = filters.bookTypes ? withMedia(call, booksFor(call), filters.bookTypes) : booksFor(call);
    const found = ofCategory(ofAge(call, all, filters.ageCategory), filters.categoryId).filter(
      ({ title, isbn }) => title.includes(searchText) && (!filters.isbn || isbn === filters.isbn),
    );
    return { books: pageOf(found, call.query, 10).list.map(briefOf) };
  }),

  route('get', `${PATH}/:id`, ({ world, params }) => recordOf(world, findBook(world, params.id))),

  staffRoute('get', `${PATH}/by-isbn/:isbn`, ({ world, params: { isbn } }) => {
    const book = findByIsbn(world, isbn) ?? knownTitle(world, isbn);
    return book ? recordOf(world, book) : { bookId: '0', title: '' };
  }),

  staffRoute('post', PATH, ({ world, body }) => {
    const existing = findByIsbn(world, read(body, { isbn: bookForm.isbn }).isbn);
    // The library has the book already: one copy is added, whatever number the form has.
    if (existing) existing.stockQuantity += 1;
    else {
      const { stockQuantity, ...title } = read(body, bookForm);
      addBook(world, title, stockQuantity);
    }
  }),

  staffRoute('put', `${PATH}/:id`, ({ world, params, body }) => {
    const book = findBook(world, params.id);
    const form = read(body, bookForm);
    if (form.stockQuantity < book.stockQuantity) return refuse(400, '库存只能是增加');
    const other = findByIsbn(world, form.isbn);
    if (other && other !== book) return refuse(400, '书库里已有此ISBN的图书');
    Object.assign(book, form, { categoryIds: categoriesOf(form) });
  }),

  staffRoute('delete', `${PATH}/:id`, ({ world, params }) => {
    const book = findBook(world, params.id);
    const count = openLoans(world, book).length;
    if (count > 0) return refuse(400, `还有${count}本未归还，不能删除`);
    const { books } = library(world);
    books.splice(books.indexOf(book), 1);
  }),

  staffRoute('post', `${PATH}/:id/publish`, ({ world, params }) => {
    findBook(world, params.id).status = 0;
  }),
  staffRoute('post', `${PATH}/:id/unpublish`, ({ world, params }) => {
    findBook(world, params.id).status = 1;
  }),
];

const bookForm = {
  title: text('书名', 100),
  author: text('作者', 100),
  isbn: optional(text('ISBN', 20), ''),
  coverImageUrl: text('封面'),
  summary: text('介绍', 500),
  summaryImageUrls: list('图片', text('图片')),
  stockQuantity: optional(number('库存', 1), 1),
  categoryIds: list('分类', id('分类')),
};

const withMedia = ({ world }: Asker, books: Book[], kind: 1 | 2) =>
  books.filter(({ isbn }) => {
    const { tracks = [], film } = knownTitle(world, isbn) ?? {};
    return kind === 1 ? tracks.length > 0 : film;
  });

/** Filters books by age; 0 means all. A book that isn't in the catalogue is for every age. */
const ofAge = ({ world }: Asker, books: Book[], age: number) =>
  age === 0 ? books : books.filter(({ isbn }) => (knownTitle(world, isbn)?.ageCategory ?? age) === age);

const ofCategory = (books: Book[], category: number) =>
  category === 0 ? books : books.filter(({ categoryIds }) => categoryIds.includes(category));
