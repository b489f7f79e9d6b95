import { expect, test } from 'vitest';
import { daysLeft } from './giftDays';

const end = '2026-12-08 09:00:00';

test.each([
  [end, -1, 1],
  [end, -86_400_000, 1],
  [end, -86_400_001, 2],
  [end, 0, 0],
  [end, 1, 0],
  ['', 0, 0],
])('a gift card that ends at "%s", seen %i ms after that time, has %i days left', (endTime, distance, days) => {
  expect(daysLeft(endTime, new Date(end.replace(' ', 'T')).getTime() + distance)).toBe(days);
});
