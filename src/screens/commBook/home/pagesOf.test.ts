import { expect, test } from 'vitest';
import { pagesOf } from './pagesOf';

test('four books stand on a page, and the last page has what is left', () => {
  expect(pagesOf([1, 2, 3, 4, 5])).toEqual([[1, 2, 3, 4], [5]]);
  expect(pagesOf([1, 2, 3, 4])).toHaveLength(1);
  expect(pagesOf([])).toEqual([]);
});
