import { expect, test } from 'vitest';
import type { Ticks } from '#/components/choosing/ticks';
import type { DepartmentNode } from '#/services/requests/school';
import { firstTicks, rowsOf, tickedLeaves, toggleTick } from './departmentTree';

const node = (id: number, name: string, children: DepartmentNode[] = []): DepartmentNode => ({ id, name, children });
const small = node(4, '小班组');
const big = node(5, '大班组');
const teaching = node(2, '教学部', [small, big]);
const kitchen = node(3, '厨房');
const root = node(1, '幼儿园', [teaching, kitchen]);

const press = (ticks: Ticks, ...nodes: DepartmentNode[]) =>
  nodes.reduce((before, each) => toggleTick(root, before, each), ticks);
const nothing: Ticks = new Set();
const names = (ticks: Ticks) => tickedLeaves(root, ticks).map(({ name }) => name);

test('ticking a parent department returns the lowest departments below it, each once and in the order of the tree', () => {
  expect(names(press(nothing, big, teaching))).toEqual(['小班组', '大班组']);
  expect(names(press(nothing, root))).toEqual(['小班组', '大班组', '厨房']);
  expect(names(press(nothing, root, small))).toEqual(['大班组', '厨房']);
});

test('a parent department is ticked when all departments below it are ticked, at any depth', () => {
  const all = press(nothing, kitchen, small, big);
  expect([...all].sort()).toEqual([1, 2, 3, 4, 5]);
  expect([...press(all, big)].sort()).toEqual([3, 4]);
});

test('the tree opens with the caller’s departments ticked, but no parent department until the user ticks something', () => {
  const opened = firstTicks(root, [small, big, teaching, node(99, '已撤销')]);
  expect([...opened]).toEqual([4, 5]);
  expect([...press(opened, small, small)].sort()).toEqual([2, 4, 5]);
});

test('a collapsed department hides the departments below it', () => {
  const rows = rowsOf(root, new Set([2])).map(({ node: { name }, level }) => `${level} ${name}`);
  expect(rows).toEqual(['0 幼儿园', '1 教学部', '1 厨房']);
});
