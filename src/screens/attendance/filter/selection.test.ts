/*
 * Checks the rules of class selection on a small tree, by feeding the result of one press into the
 * next and reading the chosen class ids.
 */
import { expect, test } from 'vitest';
import type { GradeClassNode } from '#/services/requests/school';
import { ALL_GRADES, chooseLeft, classIdsOf, noClasses, rightRowsFor, toggleRight } from './selection';

const node = (id: number, parentId: number, children: GradeClassNode[] = []): GradeClassNode => ({
  id,
  parentId,
  instId: 1,
  type: children.length > 0 ? 1 : 2,
  name: String(id),
  children,
});
/**
 * The small grade has classes 101 and 102, the middle one only 201.
 */
const small = node(100, 1, [node(101, 100), node(102, 100)]);
const middle = node(200, 1, [node(201, 200)]);
const grades = [small, middle];
/**
 * These must be the nodes of the tree itself: `toggleRight` recognizes a grade by object identity.
 */
const [first, second] = small.children as [GradeClassNode, GradeClassNode];

test('choosing a grade selects its first class, choosing all grades selects the classes of the first grade', () => {
  const grade = chooseLeft(noClasses, 100, grades);
  expect(classIdsOf(grade)).toEqual(['101']);
  expect(classIdsOf(toggleRight(grade, second, grades))).toEqual(['101', '102']);
  // The first grade is ticked, `{ 100: true }`, and `idArr` spreads that tick to 101 and 102.
  expect(classIdsOf(chooseLeft(grade, ALL_GRADES, grades))).toEqual(['101', '102']);
  expect(classIdsOf(chooseLeft(grade, 100, grades)), 'pressed again').toEqual([]);
});

test('ticking a grade selects all its classes', () => {
  const one = toggleRight(noClasses, middle, grades);
  expect(one.leftChecked).toBe(ALL_GRADES);
  expect(classIdsOf(one)).toEqual(['201']);
  expect(classIdsOf(toggleRight(one, small, grades))).toEqual(['101', '102', '201']);
  // Grade 200 is now false rather than absent, and so is its class 201 in `idArr`.
  const none = toggleRight(one, middle, grades);
  expect(none.leftChecked).toBe('');
  expect(classIdsOf(none)).toEqual([]);
});

test('unticking the last class of a grade clears the selection, but the classes stay listed', () => {
  const none = toggleRight(chooseLeft(noClasses, 100, grades), first, grades);
  expect(none).toMatchObject({ leftChecked: '', idArr: null });
  expect(classIdsOf(none)).toEqual([]);
  // `toBe` asks for the same array, not a copy.
  expect(rightRowsFor(100, grades)).toBe(small.children);
});
