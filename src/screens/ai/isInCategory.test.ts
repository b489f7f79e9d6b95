import { expect, test } from 'vitest';
import { isInCategory } from './isInCategory';

test.each([
  [0, [0]],
  [12, [12]],
  ['12', [1, 2, 12]],
  [
    [1, 13],
    [1, 13],
  ],
  [undefined, []],
])('an assistant with the category %j is listed under the categories %j', (category, found) => {
  expect([0, 1, 2, 3, 12, 13].filter((code) => isInCategory({ category }, code))).toEqual(found);
});
