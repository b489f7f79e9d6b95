/*
 * Checks how one pending card turns into a view for different users, statuses and class lists.
 * Each test overrides a few fields of the shared card.
 */
import { expect, test } from 'vitest';
import type { FillCardDetail } from '#/screens/attendance/requests/fillCard';
import { fillCardApplication } from './fillCardApplication';

/**
 * The cast allows a card with just the fields that matter here: pending, applied for by 402, to be
 * decided by 401.
 */
const card = {
  status: 0,
  applicantUserId: 402,
  createUserId: 402,
  auditUserId: 401,
  auditUserName: '林慧敏',
  revokeUserName: '张雨婷',
} as FillCardDetail;

test('the applicant can withdraw a pending fill-card, and its approver can decide on it', () => {
  // Card ids are numbers and user ids are strings, so these cases also cover matching 402 with
  // "402".
  const action = (change: Partial<FillCardDetail>, userId: string, userRole = 3) =>
    fillCardApplication({ ...card, ...change }, { userId, userRole }).action;
  expect(action({}, '402')).toBe('withdraw');
  expect(action({}, '401')).toBe('decide');
  expect(action({}, '401', 1)).toBeUndefined(); // a parent decides on nothing
  // An applicant who is also the approver may withdraw but not decide.
  expect(action({ auditUserId: 402 }, '402')).toBe('withdraw');
  for (const status of [1, 2, 3, 4]) expect(action({ status }, '401')).toBeUndefined();
});

test('a withdrawn fill-card names the person who withdrew it, a refused one its approver', () => {
  // The last step of the flow is the one whose person depends on the status.
  const last = (status: number) =>
    fillCardApplication({ ...card, status }, { userId: '', userRole: 3 }).flow.at(-1)?.name;
  expect(last(2)).toBe('张雨婷');
  expect(last(3)).toBe('林慧敏');
});

test('the class name is empty for a person who is in no class', () => {
  const className = (classList: FillCardDetail['classList']) =>
    fillCardApplication({ ...card, classList }, { userId: '', userRole: 3 }).className;
  expect(className([{ gradeName: '小班', className: '小一班' }])).toBe('小班小一班');
  expect(className([])).toBe('');
  // The list can be null as well as empty.
  expect(className(null)).toBe('');
});
