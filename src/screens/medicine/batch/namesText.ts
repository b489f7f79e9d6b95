const MOST = 8;

/** Whom a decision is about: the first names, and the number of all when there are more. */
export const namesText = (names: readonly string[]) => ({
  names: names.slice(0, MOST).join(),
  total: names.length > MOST ? `,共${names.length}人...` : '',
});
