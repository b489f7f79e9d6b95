import { expect, test } from 'vitest';
import { mergeChanges } from './mergeChanges';

const stored = { name: '李沐辰', number: '12', cards: ['1001'], classId: 101 };

test('fields that the user has changed are kept, and all others come from the latest saved version', () => {
  const latest = { ...stored, cards: ['1001', '1002'], classId: 102 };
  expect(mergeChanges({ number: '12' }, { number: '13' }, latest)).toEqual({
    form: { ...latest, number: '13' },
    conflicts: [],
  });
});

test('a field is a conflict if the user and somebody else have changed it to different values', () => {
  const typed = { number: '13', cards: ['1001', '1003'], name: '李沐' };
  const latest = { ...stored, number: '13', cards: ['1002'] };
  expect(mergeChanges(stored, typed, latest).conflicts).toEqual(['cards']);
});

test('a new row that is already stored keeps its id, and a list that a colleague has changed is a conflict', () => {
  const read = { files: [{ id: 1, name: 'a' }] };
  const typed = { files: [...read.files, { name: 'b' }] };
  const latest = { files: [...read.files, { id: 2, name: 'b' }] };
  expect(mergeChanges<object>(read, typed, latest)).toEqual({ form: latest, conflicts: [] });
  for (const files of [
    [latest.files[1]],
    [...read.files, { id: 2, name: 'c' }],
    [{ id: 3, name: 'a' }, latest.files[1]],
  ])
    expect(mergeChanges<object>(read, typed, { files })).toEqual({ form: typed, conflicts: ['files'] });
});
