/**
 * Returns the list to save over the stored one. If the loaded record came without the list, an empty one is left out: it would
 * delete what the platform has.
 */
export const listToSave = <Item>(stored: readonly unknown[] | null | undefined, list: Item[]) =>
  stored || list.length > 0 ? list : undefined;
