const MAX_NAMES = 8;

/** The names of the children that a decision is about: up to `MAX_NAMES`, and the total if there are more. */
export const namesText = (names: readonly string[]) => ({
  names: names.slice(0, MAX_NAMES).join(),
  total: names.length > MAX_NAMES ? `,共${names.length}人...` : '',
});
