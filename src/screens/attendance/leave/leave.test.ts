/*
 * Pins down the rules of leaves without rendering a screen: which problem the form reports first,
 * the default times, how minutes become hours, and which action and reason a user sees.
 */
import { expect, test } from 'vitest';
import type { LeaveDetail } from '#/screens/attendance/requests/leave';
import { leaveApplication } from './leaveApplication';
import { checkLeave, emptyLeave } from './leaveForm';
import { leaveHours } from './leaveHours';

const fever = { id: 1, title: '发烧' };
/**
 * `attach` lists the symptoms of a type. Having one here makes a symptom mandatory.
 */
const sickLeave = { id: 2, title: '病假', attach: [fever] };
const day = emptyLeave('2026-11-30', { startTime: '08:30', endTime: '17:00' }, sickLeave, '09:00');

/**
 * Takes the first problem in the key order of the object that `checkLeave` returns, so that order
 * is tested too.
 */
const problemOf = (...args: Parameters<typeof checkLeave>) => Object.values(checkLeave(...args)).find(Boolean);

test('the leave form reports the first field that is missing or wrong', () => {
  // `applyPeople` holds the approver's name and id.
  const complete = { ...day, symptom: fever, applyPeople: ['张雨婷', 402] as const };
  expect(problemOf(complete, 480, '515')).toBeUndefined();
  expect(problemOf({ ...complete, symptom: undefined }, 480, '515')).toBe('请选择病症!');
  // The same type without `attach` needs no symptom.
  expect(problemOf({ ...complete, symptom: undefined, type: { id: 2, title: '病假' } }, 480, '515')).toBeUndefined();
  expect(problemOf({ ...complete, type: undefined }, 480, '515')).toBe('请选择请假类型');
  expect(problemOf({ ...complete, endTime: complete.startTime }, undefined, '515')).toBe('开始时间需要小于结束时间!');
  // A duration of 0 is reported before the missing approver, whereas an undefined one is no
  // problem by itself, as the case with '402' shows.
  expect(problemOf({ ...complete, applyPeople: [] }, 0, '515')).toBe('请假时长为0，无需请假!');
  expect(problemOf({ ...complete, applyPeople: [] }, 480, '515')).toBe('选择审批人');
  // The approver's id is the number 402 and the user's the string '402'; they have to count as
  // equal.
  expect(problemOf(complete, undefined, '402')).toBe('审批人不能选择自己');
  expect(problemOf({ ...complete, applyPeople: [] }, 480)).toBeUndefined(); // given by staff
});

test('a new leave starts and ends at the current hour if the day has no start or end time', () => {
  const times = { startTime: '2026-11-29 09:00', endTime: '2026-11-29 09:00' };
  // One missing time is enough: the given start of 08:30 isn't used either.
  expect(emptyLeave('2026-11-29', { startTime: '08:30' }, sickLeave, '09:00')).toMatchObject(times);
});

test('the hours of a leave are cut to three digits, and from 1000 on to whole hours', () => {
  // Digits are cut, never rounded: 100 minutes are 1.666… hours and give 1.66, 1000 give 16.6, and
  // 60100 are 1001.66… and give 1001.
  expect([0, 1, 90, 100, 1000, 6010, 60_100].map(leaveHours)).toEqual([0, 0.01, 1.5, 1.66, 16.6, 100, 1001]);
});

const parent = { userId: '515', userRole: 1 };
const teacher = { userId: '402', userRole: 3 };
/**
 * Applied for by the parent, 515, and to be approved by the teacher, 402. The cast allows leaving
 * out the other fields.
 */
const leave = { status: 0, applyId: 515, auditId: 402, diseaseType: 1, reason: '在家休息' } as LeaveDetail;
const action = (change: Partial<LeaveDetail>, user: typeof parent) =>
  leaveApplication({ ...leave, ...change }, user).action;

test('the applicant can withdraw a pending leave; its approver can decide on it, and end it once it is approved', () => {
  expect(action({}, parent)).toBe('withdraw');
  expect(action({}, teacher)).toBe('decide');
  expect(action({ applyId: 402 }, teacher)).toBe('withdraw'); // the applicant is also the approver
  expect(action({ status: 1 }, teacher)).toBe('end');
  expect(action({ status: 1 }, parent)).toBeUndefined();
  // Beyond pending and approved, not even the approver has an action.
  for (const status of [2, 3, 4]) expect(action({ status }, teacher)).toBeUndefined();
  expect(action({ status: 1 }, { ...parent, userId: '402' })).toBeUndefined(); // has the approver's id, but is a parent
});

test('a symptom that is only a number is left out of the reason for the leave', () => {
  // Facts are pairs of label and text; this picks the text of the reason.
  const reason = (diseaseType: string | number) =>
    leaveApplication({ ...leave, diseaseType }, parent).facts.find(([label]) => label === '请假事由：')?.[1];
  expect(reason(1)).toBe('在家休息');
  // The space at the end of the symptom doesn't lead to two spaces in the result.
  expect(reason('发烧 ')).toBe('发烧 在家休息');
});
