import { expect, test } from 'vitest';
import { endOf } from './endOf';

const now = 1_790_000_000;
const DAY = 24 * 60 * 60;

test.each([
  ['in three days', now + 3 * DAY, 'soon'],
  ['in a week', now + 7 * DAY, undefined],
  ['a second ago', now - 1, 'over'],
  ['never', undefined, undefined],
])('the warning for a service that ends %s', (_, endTime, end) => {
  expect(endOf(endTime, now * 1000 + 999)).toBe(end);
});
