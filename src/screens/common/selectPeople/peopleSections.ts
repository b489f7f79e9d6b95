import { type LetterSection, letterOf } from '#/components/letters/letterSections';
import type { Id } from '#/services/serviceAddresses';

/** A child or a member of staff from the platform's list; `isChecked` is set on the people that a picker returns. */
export type PickerPerson = { id: Id; name: string; isChecked?: boolean };

/** Groups people by the first letter of their names; within a group they keep the order of the platform's list. */
export function convertToSectionData(people: readonly PickerPerson[]): LetterSection<PickerPerson>[] {
  const sections = new Map<string, PickerPerson[]>();
  for (const person of people) {
    const title = letterOf(person.name);
    const data = sections.get(title);
    if (data) data.push(person);
    else sections.set(title, [person]);
  }
  return [...sections].map(([title, data]) => ({ title, data })).sort((a, b) => (a.title < b.title ? -1 : 1));
}
