import { expect, test } from 'vitest';
import { groupByCategory } from './groupByCategory';

test('categories are sorted by number, and those without a number follow in the order of the list', () => {
  const ids = [3, 'sport', 12, undefined, '2', 3, 'art', undefined];
  const items = ids.map((cateId, place) => ({
    cateId,
    cateName: cateId === undefined ? undefined : `类别${cateId}`,
    place,
  }));
  expect(groupByCategory(items).map(({ name, items }) => [name, ...items.map(({ place }) => place)])).toEqual([
    ['类别2', 4],
    ['类别3', 0, 5],
    ['类别12', 2],
    ['类别sport', 1],
    ['', 3, 7],
    ['类别art', 6],
  ]);
});
