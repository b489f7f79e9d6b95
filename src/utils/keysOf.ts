/**
 * Makes keys for rows without an id from their names or addresses. A row keeps its key when another row is deleted: otherwise
 * the second tap of a double tap on "delete" would delete the next row as well. Equal names are numbered from the end, so that
 * the rows below a deleted one keep their numbers.
 */
export const keysOf = (names: readonly string[]) =>
  names.map((name, index) => `${names.slice(index + 1).filter((other) => other === name).length} ${name}`);
