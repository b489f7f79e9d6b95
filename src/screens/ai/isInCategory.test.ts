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
])('an assistant of %j is found in %j', (category, found) => {
  expect([0, 1, 2, 3, 12, 13].filter((wanted) => isInCategory({ category }, wanted))).toEqual(found);
});
