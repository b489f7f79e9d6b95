/** Books per page. */
const BOOKS = 4;

/** Splits a list into pages. */
export const shelvesOf = <Book>(books: readonly Book[]): Book[][] =>
  Array.from({ length: Math.ceil(books.length / BOOKS) }, (_, page) => books.slice(page * BOOKS, (page + 1) * BOOKS));
