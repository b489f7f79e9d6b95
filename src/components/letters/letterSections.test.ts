/*
 * Checks how named people are grouped under letters, and how these groups become one flat list of
 * rows with positions.
 */
import { expect, test } from 'vitest';
import { alphabetSections, layOutSections } from './letterSections';

const people = (...names: string[]) => names.map((name, id) => ({ id, name }));

test('people are grouped by first letter in the order of the list, and names that begin with no letter come last', () => {
  const sections = alphabetSections(people('张三', 'anna', '1号', '安小朵', ' 李四', '', '赵六', '李四'));
  expect(sections.map(({ title, data }) => [title, ...data.map(({ name }) => name)])).toEqual([
    ['A', 'anna', '安小朵'],
    ['L', '李四'],
    ['Z', '张三', '赵六'],
    ['$', '1号', ' 李四', ''],
  ]);
});

test('every row has its position, and the last row of each letter is marked', () => {
  const { rows, tops, letters } = layOutSections(alphabetSections(people('安安', '艾米', '李四')), {
    letter: 10,
    item: 100,
  });
  expect(rows.map((row) => row.letter ?? `${row.item.name}${row.isLast ? '.' : ''}`)).toEqual([
    'A',
    '安安',
    '艾米.',
    'L',
    '李四.',
  ]);
  // A heading is 10 high and a person 100: A is at 0, its people at 10 and 110, L at 210 and its
  // person at 220.
  expect(tops).toEqual([0, 10, 110, 210, 220]);
  expect(letters).toEqual([0, 3]);
});
