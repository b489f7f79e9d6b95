import type { Id } from '#/services/serviceAddresses';
import { PinyinUtil } from '#/utils/pinyin';

/** A child or a member of staff as the platform's list has them; `isChecked` marks those that a picker hands back. */
export type PickerPerson = { id: Id; name: string; isChecked?: boolean };

/** People whose names begin with one letter, in the order of the platform's list. */
export type LetterSection = { title: string; data: PickerPerson[] };

export function convertToSectionData(people: readonly PickerPerson[]): LetterSection[] {
  const sections = new Map<string, PickerPerson[]>();
  for (const person of people) {
    const title = PinyinUtil.getFirstLetterStr(person.name).toUpperCase();
    const data = sections.get(title);
    if (data) data.push(person);
    else sections.set(title, [person]);
  }
  return [...sections].map(([title, data]) => ({ title, data })).sort((a, b) => (a.title < b.title ? -1 : 1));
}

/** The sections as the rows of one list, a heading being its letter; where each row begins; which are headings. */
export function layOutSections(sections: readonly LetterSection[], heights: { heading: number; person: number }) {
  const rows: (string | PickerPerson)[] = [];
  const tops: number[] = [];
  const headings: number[] = [];
  let top = 0;
  for (const { title, data } of sections) {
    headings.push(rows.length);
    rows.push(title, ...data);
    tops.push(top, ...data.map((_, index) => top + heights.heading + index * heights.person));
    top += heights.heading + data.length * heights.person;
  }
  return { rows, tops, headings };
}
