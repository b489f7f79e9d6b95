import { expect, test } from 'vitest';
import { findDepartment, headCount } from './departments';

const people = (count: number) =>
  Array.from({ length: count }, (_, id) => ({ id, name: '', avatar: '', roleName: '', mobile: '' }));
const kitchen = { id: 4, name: '厨房', staffList: people(4) };
const logistics = { id: 2, name: '后勤部', staffList: people(2), children: [kitchen, { id: 5, name: '车队' }] };
const departments = [{ id: 1, name: '园长室', children: [] }, logistics];

test('the head count of a department includes the departments below it', () => {
  expect([logistics, kitchen, ...departments].map(headCount)).toEqual([6, 4, 0, 6]);
});

test('a department is found at any depth, even if a link gives its id as text', () => {
  expect(findDepartment(departments, '4')).toBe(kitchen);
  expect(findDepartment(departments, 9)).toBeUndefined();
});
