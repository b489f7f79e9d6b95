import { expect, test } from 'vitest';
import { departmentsOf, search } from './departments';

const person = (id: number | string, name: string) => ({ id, name, avatar: '', roleName: '', mobile: '' });
const tree = {
  children: [
    {
      id: 1,
      name: '教学部',
      staffList: [person(1, '王芳')],
      children: [
        { id: 2, name: '小班组', staffList: [person(2, 'Anna'), person('1', '王芳')] },
        { id: 3, name: '中班组', children: [{ id: 4, name: '中一', staffList: [person(3, '刘佳')] }] },
      ],
    },
    { id: 5, name: '厨房' },
  ],
};
const searchResult = (text: string) =>
  search(departmentsOf(tree), text).map(({ name, members }) => [name, ...members.map((member) => member.name)]);

test.each([
  ['', [['教学部', '王芳', 'Anna', '刘佳']]],
  ['ann', [['教学部', 'Anna']]],
  ['赵', []],
])('a search for "%s" lists the people it finds under their top-level department', (text, found) => {
  expect(searchResult(text)).toEqual(found);
});
