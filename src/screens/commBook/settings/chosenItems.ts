import { domainsOf } from '#/screens/commBook/domainsOf';
import type { ReviewItem } from '#/screens/commBook/requests/items';

/** The user's unsaved changes, by item code: true if the item was added, false if it was removed. */
export type ItemChanges = Record<string, boolean>;

/** The domains of a template, each with its chosen items. */
export const chosenItems = (items: readonly ReviewItem[], changes: ItemChanges) =>
  domainsOf(items).map(({ rows, ...domain }) => ({
    ...domain,
    items: rows.filter(({ code, is_chose }) => changes[code] ?? Number(is_chose) !== 0),
  }));

/** Whether the changes remove the last item of a domain: other users may have removed the rest meanwhile. */
export const emptiesDomain = (items: readonly ReviewItem[], changes: ItemChanges) => {
  const before = chosenItems(items, {});
  return chosenItems(items, changes).some((now, index) => now.items.length === 0 && before[index]?.items.length !== 0);
};

export const codesOf = (domains: ReturnType<typeof chosenItems>) =>
  domains.flatMap(({ items }) => items.map(({ code }) => code));
