import { expect, test } from 'vitest';
import { withoutRepeats } from './withoutRepeats';

test('a row that comes again with the next page stays where it was, as the same one', () => {
  const rows = [{ id: 3 }, { id: 2 }, { id: 2 }, { id: 1 }];
  const once = withoutRepeats(rows, ({ id }) => String(id));
  expect(once.map((row) => rows.indexOf(row))).toEqual([0, 1, 3]);
  expect(withoutRepeats(once, ({ id }) => String(id))).toBe(once); // the same array, so nothing re-renders
});
