import { hashKey } from '@tanstack/react-query';

/**
 * Lays what a user has typed over the record as it stands by now, and tells which fields others have changed meanwhile in
 * another way. `read` holds what stood in the typed fields when they were changed.
 */
export function mergeChanges<Form extends object>(read: Partial<Form>, typed: Partial<Form>, latest: Form) {
  const fields = Object.keys(typed) as (keyof Form)[];
  const contested = fields.filter(
    (field) => !isSame(latest[field], read[field]) && !isSame(latest[field], typed[field]),
  );
  return { form: { ...latest, ...typed }, contested };
}

/** The fields that somebody has changed. */
export const changesTo = <Form extends object>(before: Form, now: Form) =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => !isSame(value, before[name as keyof Form])),
  ) as Partial<Form>;

/** Whether two values hold the same, lists and records included. */
export const isSame = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other]);
