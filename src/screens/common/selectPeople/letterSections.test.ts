import { expect, test } from 'vitest';
import { convertToSectionData, layOutSections } from './letterSections';

const people = (...names: string[]) => names.map((name, id) => ({ id, name }));

test('people stand under the first letter of their names, in the order of the list', () => {
  const sections = convertToSectionData(people('张三', 'anna', '李四', '1号', '', '安小朵', '赵六'));
  expect(sections.map(({ title, data }) => [title, ...data.map(({ name }) => name)])).toEqual([
    ['', ''],
    ['1', '1号'],
    ['A', 'anna', '安小朵'],
    ['L', '李四'],
    ['Z', '张三', '赵六'],
  ]);
});

test('every row knows where it begins', () => {
  const sections = convertToSectionData(people('安安', '艾米', '李四'));
  const { rows, tops, headings } = layOutSections(sections, { heading: 10, person: 100 });
  expect(rows.map((row) => (typeof row === 'string' ? row : row.name))).toEqual(['A', '安安', '艾米', 'L', '李四']);
  expect(tops).toEqual([0, 10, 110, 210, 220]);
  expect(headings).toEqual([0, 3]);
});
