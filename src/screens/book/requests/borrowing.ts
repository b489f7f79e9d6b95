import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { BookBrief, PictureBook } from './books';

/** The values of `borrowStatus`: lent now, returned, and both for the ranking. */
export const ON_LOAN = 0;
export const RETURNED = 1;
export const RANKING = 4;

/** Unix seconds as text; `returnTime` is "0" until the book has come back. */
type Times = { borrowTime: string; returnTime: string };

export const borrowBook = (studentId: Id, bookId: Id) =>
  requestClient({
    url: eduUrl`/v1/interaction/picture-books/${bookId}/borrow`,
    method: 'post',
    data: { studentId, bookId },
  });

/** A child who has one or more copies of a book, with a record for each copy. */
export type BorrowingStudent = {
  student: { studentId: Id; name: string; gradeName: string; className: string };
  borrowRecordIds: Id[];
};

/** The scanned book, and the children who have it. `book` is missing if the library doesn't have it. */
export const scanReturn = question(
  (isbn: string) => ({
    url: eduUrl`/v1/interaction/picture-books/borrowing-info`,
    method: 'get',
    params: { isbn },
  }),
  (info: { book?: PictureBook | null; students?: BorrowingStudent[] | null }) => info,
);

/** Takes back single copies, or all that a class has. */
export const returnBook = (data: { borrowRecordIds: Id[] } | { classId: Id }) =>
  requestClient({ url: eduUrl`/v1/interaction/picture-books/return`, method: 'put', data });

/** Reminds the families whose children have kept a book for long. */
export const returnBookNotify = (classId: Id) =>
  requestClient({
    url: eduUrl`/v1/interaction/picture-books/borrowings/return-reminders`,
    method: 'post',
    data: { classId },
  });

type LoanPage = { page: number; perPage: number; borrowStatus: number };

/** The books of the whole school that are lent now, or have been returned. */
export const bookBorrowList = question(
  (params: LoanPage) => ({
    url: eduUrl`/v1/interaction/picture-books/borrowings/by-books`,
    method: 'get',
    params,
  }),
  ({ books }: { books?: BookBrief[] | null }) => books ?? [],
);

export type ClassBorrowSummary = {
  studentId: Id;
  studentName: string;
  avatar: string;
  /** 1: has left the school. */
  studentStatus: number;
  borrowNum: number;
};

/** The children of a class, with their number of books. The ranking also takes a time range and a category, 0 for all. */
export const classBorrowList = question(
  (params: { borrowStatus: number; classId: Id; timeRange?: Id; categoryId?: Id }) => ({
    url: eduUrl`/v1/interaction/picture-books/borrowings/by-students`,
    method: 'get',
    params,
  }),
  ({ students }: { students?: ClassBorrowSummary[] | null }) => students ?? [],
);

export type BorrowRecord = BookBrief & Times & { borrowRecordId: Id };

export const borrowListByStudent = question(
  (params: LoanPage & { studentId: Id }) => ({
    url: eduUrl`/v1/interaction/picture-books/borrowings/students/${params.studentId}`,
    method: 'get',
    params,
  }),
  ({ books }: { books?: BorrowRecord[] | null }) => books ?? [],
);

export type BookBorrower = Times & {
  studentId: Id;
  studentName: string;
  avatar: string;
  gradeName: string;
  className: string;
};

export const studentListByBook = question(
  (params: LoanPage & { bookId: Id }) => ({
    url: eduUrl`/v1/interaction/picture-books/${params.bookId}/borrowings/students`,
    method: 'get',
    params,
  }),
  ({ students }: { students?: BookBorrower[] | null }) => students ?? [],
);
