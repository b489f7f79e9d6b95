import { expect, test } from 'vitest';
import { mergeChanges } from './mergeChanges';

const stored = { name: '李沐辰', number: '12', cards: ['1001'], classId: 101 };

test('only what the user has changed lies over what others have saved meanwhile', () => {
  const latest = { ...stored, cards: ['1001', '1002'], classId: 102 };
  expect(mergeChanges({ number: '12' }, { number: '13' }, latest)).toEqual({
    form: { ...latest, number: '13' },
    contested: [],
  });
});

test('a field is contested where others have put something else there', () => {
  const typed = { number: '13', cards: ['1001', '1003'], name: '李沐' };
  const latest = { ...stored, number: '13', cards: ['1002'] };
  expect(mergeChanges(stored, typed, latest).contested).toEqual(['cards']);
});
