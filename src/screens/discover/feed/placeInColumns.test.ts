/*
 * Checks the placing with plain numbers that serve as their own heights.
 */
import { expect, test } from 'vitest';
import { placeInColumns } from './placeInColumns';

test('each item is added to the shorter column, and stays there when more items load', () => {
  const heights = [3, 1, 1, 1, 5, 2];
  const places = (count: number) =>
    placeInColumns(heights.slice(0, count), (height) => height).map((items) => items.map(({ index }) => index));
  // Column heights run 3|0, 3|1, 3|2, 3|3; the tie sends item 4 left (8|3), then item 5 goes
  // right.
  expect(places(6)).toEqual([
    [0, 4],
    [1, 2, 3, 5],
  ]);
  expect(places(4)).toEqual([[0], [1, 2, 3]]);
  expect(places(0)).toEqual([[], []]);
});
