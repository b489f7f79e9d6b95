import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type PackageBook = {
  isbn: string;
  title: string;
  bookAuthor: string;
  coverImageUrl: string;
  isImported: boolean;
  /** Said of the whole package. */
  isAllImported: boolean;
};

type Answer = { isAllImported?: boolean; books?: Omit<PackageBook, 'isAllImported'>[] | null };

export const packageBookList = question(
  (params: { page: number; perPage: number; packageId: number }) => ({
    url: eduUrl`/v1/interaction/picture-books/packages/${params.packageId}/books`,
    method: 'get',
    params,
  }),
  ({ isAllImported = false, books }: Answer): PackageBook[] =>
    (books ?? []).map((book) => ({ ...book, isAllImported })),
);

/** Books by their codes, or a whole package. What the library has already is left out. */
export const importBooks = (data: { isbn: string[] } | { packageId: Id }) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books/actions/import`, method: 'post', data });
