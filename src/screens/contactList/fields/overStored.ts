/**
 * A list as it is saved over the one that came with the record. A record that came without it was not read whole: there an
 * empty list is left out, as it would wipe what the platform has.
 */
export const overStored = <Item>(stored: readonly unknown[] | null | undefined, list: Item[]) =>
  stored || list.length > 0 ? list : undefined;
