import { expect, test } from 'vitest';
import { personOf } from './person';

const mother = { userRole: 1, userId: '7', userName: '李妈妈', studentId: '31', studentName: '李沐辰' };
const teacher = { userRole: 3, userId: '9', userName: '张老师', studentId: '', studentName: '' };
const named = { userId: 32, name: '董安然' };

test.each([
  ['a parent sees the own child, whoever a link names', mother, named, '31', '李沐辰'],
  ['a teacher sees whom a link names', teacher, named, 32, '董安然'],
  ['nobody else’s name stands for that of whom a link names', teacher, { userId: 32 }, 32, ''],
  ['a teacher sees the own days where nobody is named', teacher, {}, '9', '张老师'],
])('%s', (_, viewer, params, userId, name) => {
  expect(personOf(viewer, params)).toMatchObject({ userId, name });
});
