const MOST = 8;

/** The names of the children that a decision is about: up to `MOST` names, and the total if there are more. */
export const namesText = (names: readonly string[]) => ({
  names: names.slice(0, MOST).join(),
  total: names.length > MOST ? `,共${names.length}人...` : '',
});
