import { freeRelations } from '#/screens/contactList/fields/relations';
import type { ParentDraft } from '#/screens/contactList/requests/parents';
import type { Id } from '#/services/serviceAddresses';

/** Adds a row with the next free relation. The first row becomes the administrator of the family group. */
export const addParentRow = (rows: readonly ParentDraft[], relationIds?: readonly Id[]): ParentDraft[] => [
  ...rows,
  {
    cid: (rows.at(-1)?.cid ?? 0) + 1,
    name: '',
    relation: freeRelations(rows, relationIds)[0]?.value ?? '',
    mobile: '',
    reCode: '86',
    isFirst: rows.length === 0 ? 1 : 0,
  },
];

/**
 * The rows that the platform has accepted, given the numbers that it refused. Of several rows with the same number, it accepts
 * the first.
 */
export function acceptedOf(rows: readonly ParentDraft[], refused: readonly { mobile: string }[]) {
  const count = (list: readonly { mobile: string }[], mobile: string) =>
    list.filter((one) => one.mobile === mobile).length;
  return rows.filter(({ mobile }, index) => count(rows.slice(index), mobile) > count(refused, mobile));
}
