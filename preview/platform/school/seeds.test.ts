import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createWorlds } from '../core/world.ts';
import { notes } from '../features/entrust/entrust.ts';
import { notices } from '../features/notice/notices.ts';
import { families } from './namedPeople.ts';
import { school } from './school.ts';

beforeEach(() => vi.useFakeTimers({ toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

test('adding a child to the seeds leaves the remaining people, the notices and the notes unchanged', () => {
  const worlds = createWorlds({ main: 1, site: 2 });
  const before = worlds.named('before');
  const after = worlds.named('after');
  const first = [school(before), notices(before), notes(before)] as const;
  families.unshift({
    children: [{ id: 591, name: '新同学', kind: 'girl', className: '小一班' }],
    parents: [{ id: 595, name: '新家长', kind: 'woman', relation: 2 }],
  });
  const second = [school(after), notices(after), notes(after)] as const;
  families.shift();

  // The class keeps its size: the new child takes the place of the last one without an account.
  const { students, parents, staff } = second[0];
  expect([...students.keys()].filter((id) => !first[0].students.has(id))).toEqual([591]);
  for (const [id, student] of students) if (id !== 591) expect(student).toEqual(first[0].students.get(id));
  for (const [id, parent] of parents) if (id !== 595) expect(parent).toEqual(first[0].parents.get(id));
  expect(staff).toEqual(first[0].staff);

  const remaining = new Set([...parents.keys()].filter((id) => id !== 595).map((id) => `parent ${id}`));
  const readers = ({ list }: (typeof first)[1]) =>
    list.map(({ noticeId, title, reactions }) => ({
      noticeId,
      title,
      read: [...reactions].filter(([reader]) => remaining.has(reader)),
    }));
  expect(readers(second[1])).toEqual(readers(first[1]));
  const ofPupils = ({ list }: (typeof first)[2]) =>
    list.filter(({ studentId }) => students.has(studentId) && studentId !== 591);
  expect(ofPupils(second[2])).toEqual(ofPupils(first[2]));
});
