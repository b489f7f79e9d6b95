import type { Student } from '../../school/records.ts';

/** A picture book, whether a library has it or not. */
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

/** A book of the publishers' catalogue. */
export type CatalogueTitle = Title & {
  ageCategory: number;
  /** The names of its recordings; may be empty. */
  tracks: string[];
  /** The thing that its film shows, if there is a film. */
  film?: string;
  /** In the markup of `richText`. */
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
 * A copy that was lent to a child, who may have left the school since. Times are Unix seconds; `returnTime` is 0 until the copy
 * has come back.
 */
export type Loan = { id: number; bookId: number; student: Student; borrowTime: number; returnTime: number };
