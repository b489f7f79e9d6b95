import { expect, test } from 'vitest';
import { personOf } from './person';

const mother = { userRole: 1, userId: '7', userName: '李妈妈', studentId: '31', studentName: '李沐辰' };
const teacher = { userRole: 3, userId: '9', userName: '张老师', studentId: '', studentName: '' };
const linkParams = { userId: 32, name: '董安然' };

test.each([
  ['a parent sees their own child, even if the link names somebody else', mother, linkParams, '31', '李沐辰'],
  ['a teacher sees the person whom the link names', teacher, linkParams, 32, '董安然'],
  ['if the link has only an id, the name is empty, not the teacher’s own', teacher, { userId: 32 }, 32, ''],
  ['without a person in the link, teachers see their own calendar', teacher, {}, '9', '张老师'],
])('%s', (_, viewer, params, userId, name) => {
  expect(personOf(viewer, params)).toMatchObject({ userId, name });
});
