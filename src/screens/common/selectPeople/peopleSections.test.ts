import { expect, test } from 'vitest';
import { convertToSectionData } from './peopleSections';

const people = (...names: string[]) => names.map((name, id) => ({ id, name }));

test('people are grouped by the first letter of their names, and keep the order of the list within a group', () => {
  const sections = convertToSectionData(people('张三', 'anna', '李四', '1号', '', '安小朵', '赵六'));
  expect(sections.map(({ title, data }) => [title, ...data.map(({ name }) => name)])).toEqual([
    ['', ''],
    ['1', '1号'],
    ['A', 'anna', '安小朵'],
    ['L', '李四'],
    ['Z', '张三', '赵六'],
  ]);
});
