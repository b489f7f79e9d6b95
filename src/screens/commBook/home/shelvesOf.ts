/** So many books stand on the shelves of one page. */
const BOOKS = 4;

/** Cuts a list into the pages that it takes. */
export const shelvesOf = <Book>(books: readonly Book[]): Book[][] =>
  Array.from({ length: Math.ceil(books.length / BOOKS) }, (_, page) => books.slice(page * BOOKS, (page + 1) * BOOKS));
