import { expect, test } from 'vitest';
import { personOf } from './person';

const mother = { userRole: 1, userId: '7', userName: '李妈妈', studentId: '31', studentName: '李沐辰' };
const teacher = { userRole: 3, userId: '9', userName: '张老师', studentId: '', studentName: '' };
const child = { userId: 32, userType: 2, name: '董安然' } as const;
const colleague = { userId: 31, userType: 1, name: '刘老师' } as const;
const nobody = { userType: 2 } as const;

test.each([
  ['a parent sees their own child, even if the link names somebody else', mother, colleague, '31', '李沐辰', 2],
  ['a teacher sees the person whom the link names', teacher, child, 32, '董安然', 2],
  ['if the link has only an id, the name is empty, not the teacher’s own', teacher, { userId: 32 }, 32, '', 1],
  ['without a person in the link, teachers see their own calendar', teacher, nobody, '9', '张老师', 1],
])('%s', (_, viewer, params, userId, name, role) => {
  expect(personOf(viewer, params)).toMatchObject({ userId, name, role });
});
