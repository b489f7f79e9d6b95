import { expect, it } from 'vitest';
import type { ClockinComment } from '#/screens/babyTask/requests/checkIns';
import { relativeOf, repliedToName, writerOf } from './commentPeople';

const comment = { userRole: 3, studentName: '李沐辰', relation: 2, userName: '李丽' } as ClockinComment;

it('names family members by their child and relation, and staff by their own name', () => {
  expect(writerOf(comment)).toBe('李沐辰妈妈');
  expect(writerOf({ ...comment, userRole: 2, userName: '王老师' })).toBe('王老师');
  expect(relativeOf({ studentName: null, relation: 2 })).toBe('妈妈');

  const reply = { ...comment, replayUserName: '陈明', replayUserRole: 3, replayStudentName: '陈一诺' };
  expect(repliedToName({ ...reply, replayRelation: 1 })).toBe('陈一诺爸爸');
  expect(repliedToName({ ...reply, replayRelation: '爸爸' })).toBe('陈一诺爸爸');
  expect(repliedToName(reply)).toBe('陈一诺');
  expect(repliedToName({ ...reply, replayUserRole: 2, replayUserName: '王老师' })).toBe('王老师');
  expect(repliedToName({ ...comment, replayUserName: '' })).toBeFalsy();
});
