import { filled, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** What lists show of a book. */
export type BookBrief = { bookId: Id; title: string; author: string; coverImageUrl: string };

export type PictureBook = BookBrief & {
  isbn: string;
  summary: string;
  /** The addresses of the introduction's pictures, joined by ",". */
  summaryImageUrl: string;
  /** How many copies the school has, and how many of them can be lent now. */
  stockQuantity: number;
  remainStockQuantity?: number;
  /** 1: taken off the shelf. */
  status: number;
  categories?: BookCategory[] | null;
  audioList?: AudioTrack[] | null;
  videoList?: { url: string }[] | null;
  /** 1 where there is some. */
  audioFlag: number;
  videoFlag: number;
  /** HTML. */
  guideContent: string;
};

export type AudioTrack = { url: string; name?: string };
export type BookCategory = { id: Id; name: string };
export type BookEnumItem = { id: Id; name: string };

/** Of a filter that leaves nothing out. */
export const ALL: BookEnumItem = { id: 0, name: '全部' };

/** The id of a book that isn't in this school's library. */
export const NOT_HELD = '0';

type Books = { books?: BookBrief[] | null };
const booksOf = ({ books }: Books) => books ?? [];

type LibraryHome = { audioItems?: BookBrief[] | null; videoItems?: BookBrief[] | null; bookItems?: BookBrief[] | null };

export const homeData = question(
  () => ({ url: eduUrl`/v1/interaction/picture-books/home`, method: 'get', isForAnyChild: true }),
  (home: LibraryHome) => home,
);

/** `iconUrl` is the category's picture; `books` come where they were asked for. */
export type ListedCategory = BookCategory & { iconUrl: string; books?: BookBrief[] | null };

/** With at most `limit` books of each category, for children of an age; 0 stands for all ages. */
export const getBookCategories = question(
  (params: { withBooks?: boolean; limit?: number; ageCategory?: Id }) => ({
    url: eduUrl`/v1/interaction/picture-books/categories`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ categories }: { categories?: ListedCategory[] | null }) => categories ?? [],
);

/** What can be chosen: 1 the packages, 2 the ages, 4 how far back the ranking looks. */
export const bookSelect = question(
  (enumType: 1 | 2 | 4) => ({
    url: eduUrl`/v1/interaction/picture-books/enums`,
    method: 'get',
    params: { enumType },
    isForAnyChild: true,
  }),
  ({ enums }: { enums?: BookEnumItem[] | null }) => enums ?? [],
);

type PerPage = { page: number; perPage: number };

/** `bookTypes`: 1 books to hear, 2 books to watch. */
export const searchBook = question(
  (params: PerPage & ({ keyword: string; isbn: string } | { bookTypes: number })) => ({
    url: eduUrl`/v1/interaction/picture-books`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  booksOf,
);

/** Category and age 0 stand for all. */
export const getLibrary = question(
  (params: PerPage & { search: string; isbn: string; categoryId: Id; ageCategory: Id }) => ({
    url: eduUrl`/v1/interaction/picture-books`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  booksOf,
);

export const bookInfoById = question(
  (bookId: Id) => ({ url: eduUrl`/v1/interaction/picture-books/${bookId}`, method: 'get', isForAnyChild: true }),
  filled<PictureBook>,
);

/**
 * Finds what a scanner has read. A book that only the publishers know has the id `NOT_HELD`; one that nobody knows has no
 * title either.
 */
export const bookInfoByIsbn = question(
  (isbn: string) => ({ url: eduUrl`/v1/interaction/picture-books/by-isbn/${isbn}`, method: 'get' }),
  filled<PictureBook>,
);

export type BookForm = Pick<PictureBook, 'title' | 'author' | 'isbn' | 'coverImageUrl' | 'summary'> & {
  summaryImageUrls: string[];
  stockQuantity: number | '';
  categoryIds: Id[];
};

/** Adds one more copy where the library has a book of that ISBN. */
export const addBook = (data: BookForm) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books`, method: 'post', data });

export const editBook = (bookId: Id, data: BookForm) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books/${bookId}`, method: 'put', data });

export const deleteBook = (bookId: Id) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books/${bookId}`, method: 'delete' });

/** Puts it on the shelf where `target` is 0, else takes it off. */
export const changeBookStatus = (bookId: Id, target: number) =>
  requestClient({
    url:
      target === 0
        ? eduUrl`/v1/interaction/picture-books/${bookId}/publish`
        : eduUrl`/v1/interaction/picture-books/${bookId}/unpublish`,
    method: 'post',
    data: { bookId },
  });
