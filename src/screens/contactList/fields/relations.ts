import type { StudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { relationArray } from '#/utils/codeTables';

type Related = { relation: Id };

/** The relations that a child's family has. */
export const relationsOf = ({ parentList }: StudentDetail) =>
  (parentList ?? []).map(({ relation }) => String(relation));

/** The relations that can still be chosen: neither the form's rows nor the family (`relationIds`) have them. */
export const freeRelations = (rows: readonly Related[], relationIds: readonly Id[] = []) => {
  const taken = [...rows.map(({ relation }) => relation), ...relationIds].map(String);
  return relationArray.filter(({ value }) => !taken.includes(value));
};
