import { expect, test } from 'vitest';
import { toggled } from '#/components/choosing/ticks';
import { choicesOf, chosenOf, linesOf } from './lines';

const NOW = Date.UTC(2026, 10, 30, 10);
const DAY = 24 * 60 * 60;
const daysFromNow = (days: number) => NOW / 1000 + days * DAY;

const parent = (parentId: number, activationStatus: number, expirationTime: number) => {
  return { parentId, parentName: `家长${parentId}`, mobile: '13500000515', activationStatus, expirationTime };
};
const mother = parent(7, 2, daysFromNow(30));
const sisters = [
  { studentId: 1, studentName: '一诺', avatar: '', parentList: [mother, parent(8, 1, 0)] },
  { studentId: 2, studentName: '一鸣', avatar: '', parentList: [mother, parent(9, 3, daysFromNow(-2))] },
  { studentId: 3, studentName: '安然', avatar: '', parentList: [] },
];

test('a parent of two children is chosen for each child separately, and new time is added to the time left', () => {
  const lines = sisters.flatMap((student) => linesOf(student, false));
  const [first, , , second] = lines;
  const ticks = toggled(toggled(new Set(), second?.ids ?? []), lines[1]?.ids ?? []);
  expect(first?.ids.every((id) => ticks.has(id))).toBe(false);
  const chosen = chosenOf(choicesOf(lines), ticks, NOW);
  expect(chosen.map(({ studentId, parentId, expirationTime }) => [studentId, parentId, expirationTime])).toEqual([
    [2, 7, daysFromNow(30)],
    [2, 9, daysFromNow(-1)],
    [1, 7, daysFromNow(30)],
  ]);
});

test('ticking a child without parents chooses nobody', () => {
  const lines = sisters.slice(2).flatMap((student) => linesOf(student, false));
  expect(chosenOf(choicesOf(lines), new Set(lines.flatMap(({ ids }) => ids)), NOW)).toEqual([]);
});

test('if the school opens the service for children, they are chosen without their parents', () => {
  const lines = sisters.flatMap((student) => linesOf(student, true));
  expect(lines.map(({ service }) => service?.parentId)).toEqual([7, 7, undefined]);
  const chosen = chosenOf(choicesOf(lines), new Set(lines.flatMap(({ ids }) => ids)), NOW);
  expect(chosen[0]).toEqual({ studentId: 1, studentName: '一诺', parentId: '0', parentName: '' });
  expect(chosen).toHaveLength(3);
});
