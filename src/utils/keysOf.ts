/**
 * Keys for rows without an id, from their names or addresses: a row keeps its own when others go, or the second tap of a
 * double tap on its neighbour's bin would delete it too. Equal ones are counted from the end, as the next moves up.
 */
export const keysOf = (names: readonly string[]) =>
  names.map((name, index) => `${names.slice(index + 1).filter((other) => other === name).length} ${name}`);
