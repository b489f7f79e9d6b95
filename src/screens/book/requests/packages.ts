import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type PackageBook = {
  isbn: string;
  title: string;
  bookAuthor: string;
  coverImageUrl: string;
  isImported: boolean;
  /** Whether the whole package is imported. */
  isAllImported: boolean;
};

type Answer = { isAllImported?: boolean; books?: Omit<PackageBook, 'isAllImported'>[] | null };

export const packageBookList = question(
  (params: { page: number; perPage: number; packageId: Id }) => ({
    url: eduUrl`/v1/interaction/picture-books/packages/${params.packageId}/books`,
    method: 'get',
    params,
  }),
  ({ isAllImported = false, books }: Answer): PackageBook[] =>
    (books ?? []).map((book) => ({ ...book, isAllImported })),
);

/** Imports books by their ISBN, or a whole package. Books that the library has already are skipped. */
export const importBooks = (data: { isbn: string[] } | { packageId: Id }) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books/actions/import`, method: 'post', data });
