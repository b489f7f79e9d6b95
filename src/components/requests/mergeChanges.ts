import { hashKey } from '@tanstack/react-query';

/**
 * Merges the fields that the user has changed (`typed`) into the latest stored record. `read` holds their values from before
 * the change. `conflicts` lists those that someone else has changed to another value meanwhile. A typed value that is already
 * stored is no conflict: it may come from a save whose response was lost.
 */
export function mergeChanges<Form extends object>(read: Partial<Form>, typed: Partial<Form>, latest: Form) {
  const fields = Object.keys(typed) as (keyof Form)[];
  const open = fields.filter((field) => !isSame(latest[field], withIdsOf(latest[field], typed[field])));
  const conflicts = open.filter((field) => !isSame(latest[field], read[field]));
  const changes = Object.fromEntries(open.map((field) => [field, typed[field]]));
  return { form: { ...latest, ...changes }, conflicts };
}

/** Gives new rows the ids that the platform has assigned to them, so that they equal the stored rows. */
const withIdsOf = (stored: unknown, typed: unknown) =>
  Array.isArray(stored) && Array.isArray(typed)
    ? typed.map((row, place) => (stored[place]?.id === undefined ? row : { id: stored[place].id, ...row }))
    : typed;

/** The fields of `now` that differ from `before`. */
export const changesTo = <Form extends object>(before: Form, now: Form) =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => !isSame(value, before[name as keyof Form])),
  ) as Partial<Form>;

/** Whether two values are deeply equal. */
export const isSame = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other]);
