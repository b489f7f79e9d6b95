import { expect, test } from 'vitest';
import { formatTime } from './formatTime';

test.each([
  [5.9, '0:05'],
  [90, '1:30'],
  [4500, '75:00'],
  [Number.NaN, '0:00'],
])('%f seconds are %s', (seconds, text) => {
  expect(formatTime(seconds)).toBe(text);
});
