import { nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A book as lists show it. */
export type BookBrief = { bookId: Id; title: string; author: string; coverImageUrl: string };

export type PictureBook = BookBrief & {
  isbn: string;
  summary: string;
  /** The URLs of the introduction's pictures, joined by ",". */
  summaryImageUrl: string;
  /** How many copies the school has, and how many of them can be lent now. */
  stockQuantity: number;
  remainStockQuantity?: number;
  /** 1: taken off the shelf. */
  status: number;
  categories?: BookCategory[] | null;
  audioList?: AudioTrack[] | null;
  videoList?: { url: string }[] | null;
  /** 1 if the book has audio, or video. */
  audioFlag: number;
  videoFlag: number;
  /** HTML. */
  guideContent: string;
};

export type AudioTrack = { url: string; name?: string };
export type BookCategory = { id: Id; name: string };
export type BookEnumItem = { id: Id; name: string };

/** The option of a filter that shows everything. */
export const ALL: BookEnumItem = { id: 0, name: '全部' };

/** The id of a book that isn't in this school's library. */
export const NOT_IN_LIBRARY = '0';

type Books = { books?: BookBrief[] | null };
const booksOf = ({ books }: Books) => books ?? [];

type LibraryHome = { audioItems?: BookBrief[] | null; videoItems?: BookBrief[] | null; bookItems?: BookBrief[] | null };

export const homeData = question(
  () => ({ url: eduUrl`/v1/interaction/picture-books/home`, method: 'get', isForAnyChild: true }),
  (home: LibraryHome) => home,
);

/** `iconUrl` is the category's picture. `books` is there only if it was requested. */
export type ListedCategory = BookCategory & { iconUrl: string; books?: BookBrief[] | null };

/** `withBooks` adds up to `limit` books to each category, for the age `ageCategory`; 0 stands for all ages. */
export const getBookCategories = question(
  (params: { withBooks?: boolean; limit?: number; ageCategory?: Id }) => ({
    url: eduUrl`/v1/interaction/picture-books/categories`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ categories }: { categories?: ListedCategory[] | null }) => categories ?? [],
);

/** The options to choose from. `enumType`: 1 the packages, 2 the ages, 4 the time ranges of the ranking. */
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

/** `bookTypes`: 1 books with audio, 2 books with video. */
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
  nonEmpty<PictureBook>,
);

/**
 * Finds a book by its scanned ISBN. If the library doesn't have it, its id is `NOT_IN_LIBRARY`; if nobody knows it, it has no title
 * either.
 */
export const bookInfoByIsbn = question(
  (isbn: string) => ({ url: eduUrl`/v1/interaction/picture-books/by-isbn/${isbn}`, method: 'get' }),
  nonEmpty<PictureBook>,
);

export type BookForm = Pick<PictureBook, 'title' | 'author' | 'isbn' | 'coverImageUrl' | 'summary'> & {
  summaryImageUrls: string[];
  stockQuantity: number | '';
  categoryIds: Id[];
};

/** If the library has a book with this ISBN, adds one more copy of it. */
export const addBook = (data: BookForm) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books`, method: 'post', data });

export const editBook = (bookId: Id, data: BookForm) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books/${bookId}`, method: 'put', data });

export const deleteBook = (bookId: Id) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books/${bookId}`, method: 'delete' });

/** `target` 0 puts the book on the shelf; any other takes it off. */
export const changeBookStatus = (bookId: Id, target: number) =>
  requestClient({
    url:
      target === 0
        ? eduUrl`/v1/interaction/picture-books/${bookId}/publish`
        : eduUrl`/v1/interaction/picture-books/${bookId}/unpublish`,
    method: 'post',
    data: { bookId },
  });
