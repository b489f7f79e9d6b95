import { expect, test } from 'vitest';
import { allToggled, choiceOf, createChoice, type PeopleChoice, toggled } from './peopleChoice';
import { convertToSectionData } from './peopleSections';

const an = { id: 0, name: '安安' };
const li = { id: 1, name: '李四' };
const wang = { id: 2, name: '王五' };
const zhang = { id: 3, name: '张三' };
const all = [zhang, an, wang, li];
const names = ({ people }: PeopleChoice) => people.map(({ name }) => name).join(' ');

test('the caller names people by id, as text or number; strangers are ignored', () => {
  expect(names(createChoice(all, ['1', 3, 99]).getState())).toBe('张三 李四');
});

test('the newest choice comes first', () => {
  const both = toggled(toggled(choiceOf([]), an), li);
  expect(names(both)).toBe('李四 安安');
  expect(names(toggled(both, { ...li }))).toBe('安安');
});

test('everybody is chosen from the last letter to the first, and then nobody', () => {
  const sections = convertToSectionData(all);
  const everybody = allToggled(choiceOf([li]), sections);
  expect(names(everybody)).toBe('张三 王五 李四 安安');
  expect(names(allToggled(everybody, sections))).toBe('');
});
