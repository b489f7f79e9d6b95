import { expect, test } from 'vitest';
import { toHHMMSS } from './toHHMMSS';

test.each([
  [0, '00:00'],
  [65.9, '01:05'],
  [3600, '01:00:00'],
  [3725, '01:02:05'],
  [36_000, '10:00:00'],
])('%d seconds are %s', (seconds, text) => {
  expect(toHHMMSS(seconds)).toBe(text);
});
