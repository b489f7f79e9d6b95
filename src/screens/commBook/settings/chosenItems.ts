import { domainsOf } from '#/screens/commBook/domainsOf';
import type { ReviewItem } from '#/screens/commBook/requests/items';

/** What the user has added or taken out since, by the items' codes. */
export type ItemChanges = Record<string, boolean>;

/** The domains of a template with those of their items that are chosen. */
export const chosenItems = (items: readonly ReviewItem[], changes: ItemChanges) =>
  domainsOf(items).map(({ rows, ...domain }) => ({
    ...domain,
    items: rows.filter(({ code, is_chose }) => changes[code] ?? Number(is_chose) !== 0),
  }));

/** Whether a domain loses its last item: others may have taken out the rest meanwhile. */
export const emptiesDomain = (items: readonly ReviewItem[], changes: ItemChanges) => {
  const before = chosenItems(items, {});
  return chosenItems(items, changes).some((now, place) => now.items.length === 0 && before[place]?.items.length !== 0);
};

export const codesOf = (domains: ReturnType<typeof chosenItems>) =>
  domains.flatMap(({ items }) => items.map(({ code }) => code));
