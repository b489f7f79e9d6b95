import type { StudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { relationArray } from '#/utils/codeTables';

type Related = { relation: Id };

/** The relations that a child's family has. */
export const relationsOf = ({ parentList }: StudentDetail) =>
  (parentList ?? []).map(({ relation }) => String(relation));

/**
 * The relations that can still be chosen: neither the form's rows nor the family (`relationIds`) have them. Two codes have the
 * same name, "其他亲属": only one of them is offered, `current` if it is one of them.
 */
export const freeRelations = (rows: readonly Related[], relationIds: readonly Id[] = [], current?: Id) => {
  const taken = [...rows.map(({ relation }) => relation), ...relationIds].map(String);
  const free = relationArray.filter(({ value }) => !taken.includes(value));
  const preferred = [...free.filter(({ value }) => value === String(current)), ...free];
  return free.filter((option) => option === preferred.find(({ title }) => title === option.title));
};
