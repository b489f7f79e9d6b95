import { createStore, type StoreApi } from 'zustand';
import type { LetterSection } from '#/components/letters/letterSections';
import type { Id } from '#/services/serviceAddresses';
import type { PickerPerson } from './peopleSections';

/** The chosen people, newest first, and their ids. */
export type PeopleChoice = { people: readonly PickerPerson[]; ids: ReadonlySet<Id> };

/** Rows listen to it by themselves, so that a tick among thousands redraws its own row. */
export type PeopleChoiceStore = StoreApi<PeopleChoice>;

/** Starts with those of the list whom the caller names. */
export function createChoice(people: readonly PickerPerson[], ids: readonly Id[]): PeopleChoiceStore {
  const wanted = new Set(ids.map(String));
  return createStore(() => choiceOf(people.filter(({ id }) => wanted.has(String(id)))));
}

export const choiceOf = (people: readonly PickerPerson[]): PeopleChoice => ({
  people,
  ids: new Set(people.map(({ id }) => id)),
});

export const without = ({ people }: PeopleChoice, person: PickerPerson) =>
  choiceOf(people.filter(({ id }) => id !== person.id));

export const toggled = (choice: PeopleChoice, person: PickerPerson) =>
  choice.ids.has(person.id) ? without(choice, person) : choiceOf([person, ...choice.people]);

/** Everybody, or nobody when all are chosen. */
export function allToggled({ people }: PeopleChoice, sections: readonly LetterSection<PickerPerson>[]) {
  const everybody = [...sections].reverse().flatMap(({ data }) => data);
  return choiceOf(people.length === everybody.length ? [] : everybody);
}
