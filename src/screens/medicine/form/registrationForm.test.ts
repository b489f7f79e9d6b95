import { expect, test } from 'vitest';
import { copyRegistration, emptyForm, problemOf } from './registrationForm';

const soon = Math.floor(Date.now() / 1000) + 600;
const complete = { ...emptyForm, studentId: 511, doseTime: soon, describe: '半包', imageList: ['a.png'] };

test.each([
  ['请选择学生', { studentId: '', doseTime: null }],
  ['你未选择时间', { doseTime: null, describe: '' }],
  ['服药时间不能早于当前时间', { doseTime: soon - 1200, describe: '' }],
  ['您未填写服药说明~', { describe: '  ', imageList: [] }],
  ['请上传药物图片', { imageList: [] }],
  [undefined, {}],
])('the first problem that staff see: %s', (problem, edits) => {
  expect(problemOf({ ...complete, ...edits }, true)).toBe(problem);
});

test('parents don’t have to choose a child', () => {
  expect(problemOf({ ...complete, studentId: '' }, false)).toBeUndefined();
});

test('copying an earlier registration keeps the fields that the user changed while it was loading', () => {
  const last = {
    ...{ id: 1, status: 3, userRole: 3, signUrl: 's.png', reason: '', record: null, logs: [] },
    ...{ student: { id: 511, name: '李沐辰', avatar: '' }, doseTime: 1_700_000_000 },
    ...{ describe: '一包', imageList: ['b.png'], remark: '谢谢老师' },
  };
  const now = { ...complete, imageList: ['a.png', 'c.png'], remark: '' };
  expect({ ...now, ...copyRegistration(last, complete, now) }).toEqual({
    ...complete,
    ...{ doseTime: 1_700_000_000, describe: '一包', imageList: ['a.png', 'c.png'], remark: '谢谢老师' },
  });
});
