import type { Student } from '../../school/records.ts';

/** What a picture book is, whoever holds it. */
export type Title = {
  isbn: string;
  title: string;
  author: string;
  /** Addresses of pictures. */
  coverImageUrl: string;
  summaryImageUrls: string[];
  summary: string;
  categoryIds: number[];
};

/** A book that the publishers' catalogue knows. */
export type CatalogueTitle = Title & {
  ageCategory: number;
  /** The names of its voices; one may have none. */
  tracks: string[];
  /** What its film shows. */
  film?: string;
  /** Written for `richText`. */
  guide: string;
};

/** A book of the school's library. */
export type Book = Title & {
  bookId: number;
  stockQuantity: number;
  /** 1: taken off the shelf. */
  status: 0 | 1;
};

/**
 * One copy with one child, who may have left the school since. Times are Unix seconds; `returnTime` is 0 until it has come
 * back.
 */
export type Loan = { id: number; bookId: number; student: Student; borrowTime: number; returnTime: number };
