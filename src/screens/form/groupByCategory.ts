import type { Category } from './requests';

/** Groups items by category: first the categories with a numeric id, in ascending order, then all others as they appear. */
export function groupByCategory<Item extends Category>(items: readonly Item[]) {
  const groups = new Map<string, { id: string; name: string; items: Item[] }>();
  for (const item of items) {
    const id = String(item.cateId ?? '');
    const group = groups.get(id) ?? { id, name: item.cateName ?? '', items: [] };
    group.items.push(item);
    groups.set(id, group);
  }
  const rankOf = ({ id }: { id: string }) => (/^\d+$/.test(id) ? Number(id) : Number.MAX_VALUE);
  return [...groups.values()].sort((one, other) => rankOf(one) - rankOf(other));
}
