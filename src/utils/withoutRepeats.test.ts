import { expect, test } from 'vitest';
import { withoutRepeats } from './withoutRepeats';

test('a row that is repeated on the next page is kept once, in its first place and with its newest data', () => {
  const rows = [{ id: 3 }, { id: 2 }, { id: 2 }, { id: 1 }];
  const once = withoutRepeats(rows, ({ id }) => String(id));
  expect(once.map((row) => rows.indexOf(row))).toEqual([0, 2, 3]);
  expect(withoutRepeats(once, ({ id }) => String(id))).toBe(once); // the same array, so nothing re-renders
});
