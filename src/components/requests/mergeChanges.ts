import { hashKey } from '@tanstack/react-query';

/**
 * Lays what a user has typed over the record as it stands by now, and tells which fields others have changed meanwhile in
 * another way. `read` holds what stood in the typed fields when they were changed. What is stored already, be it by a save
 * whose answer was lost, stays as it stands.
 */
export function mergeChanges<Form extends object>(read: Partial<Form>, typed: Partial<Form>, latest: Form) {
  const fields = Object.keys(typed) as (keyof Form)[];
  const open = fields.filter((field) => !isSame(latest[field], withIdsOf(latest[field], typed[field])));
  const contested = open.filter((field) => !isSame(latest[field], read[field]));
  const changes = Object.fromEntries(open.map((field) => [field, typed[field]]));
  return { form: { ...latest, ...changes }, contested };
}

/** A new row gets its id from the platform. */
const withIdsOf = (stored: unknown, typed: unknown) =>
  Array.isArray(stored) && Array.isArray(typed)
    ? typed.map((row, place) => (stored[place]?.id === undefined ? row : { id: stored[place].id, ...row }))
    : typed;

/** The fields that somebody has changed. */
export const changesTo = <Form extends object>(before: Form, now: Form) =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => !isSame(value, before[name as keyof Form])),
  ) as Partial<Form>;

/** Whether two values hold the same, lists and records included. */
export const isSame = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other]);
