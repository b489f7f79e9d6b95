import { expect, test } from 'vitest';
import { actionFor, resultOf } from './result';

test('late, early and missing punches have labels, and a missing punch during a leave is labelled as leave', () => {
  const texts = [0, 1, 2, 3, 4].map((status) => resultOf({ status, isLeave: 0 })?.text);
  expect(texts).toEqual([undefined, undefined, '迟到', '早退', '缺卡']);
  expect(resultOf({ status: 4, isLeave: 1 })?.text).toBe('请假');
});

test.each([
  // whose calendar and who looks at it, the viewer, what they can do for [late, missing, missing with a pending fill-card]
  ['a child, its parent', { isStaff: false, isOwn: false, mayModify: () => false }, [undefined, 'fillCard', undefined]],
  ['staff, themselves', { isStaff: true, isOwn: true, mayModify: () => true }, [undefined, 'fillCard', undefined]],
  [
    'a colleague, without the permission to correct',
    { isStaff: true, isOwn: false, mayModify: () => false },
    [undefined, undefined, undefined],
  ],
  [
    'a colleague, with the permission to correct',
    { isStaff: true, isOwn: false, mayModify: () => true },
    ['correction', 'correction', 'correction'],
  ],
])('actions for a late or missing punch, by owner and viewer of the calendar: %s', (_, viewer, actions) => {
  const records = [
    { status: 2, applyStatus: 0 },
    { status: 4, applyStatus: 0 },
    { status: 4, applyStatus: 1 },
  ];
  expect(records.map((record) => actionFor(record, viewer))).toEqual(actions);
  expect(actionFor({ status: 1, applyStatus: 0 }, viewer)).toBeUndefined();
});
