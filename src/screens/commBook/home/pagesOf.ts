const BOOKS_PER_PAGE = 4;

/** Splits a list into pages. */
export const pagesOf = <Book>(books: readonly Book[]): Book[][] =>
  Array.from({ length: Math.ceil(books.length / BOOKS_PER_PAGE) }, (_, page) =>
    books.slice(page * BOOKS_PER_PAGE, (page + 1) * BOOKS_PER_PAGE),
  );
