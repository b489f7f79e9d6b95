import { expect, test } from 'vitest';
import { shelvesOf } from './shelvesOf';

test('four books stand on a page, and the last page has what is left', () => {
  expect(shelvesOf([1, 2, 3, 4, 5])).toEqual([[1, 2, 3, 4], [5]]);
  expect(shelvesOf([1, 2, 3, 4])).toHaveLength(1);
  expect(shelvesOf([])).toEqual([]);
});
