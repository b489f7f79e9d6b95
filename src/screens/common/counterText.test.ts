import { expect, test } from 'vitest';
import { counterText } from './counterText';

test.each([
  [0, '00:00:00'],
  [9, '00:00:00'],
  [1234, '00:01:23'],
  [59_999, '00:59:99'],
  [60_000, '01:00:00'],
  [6_000_000, '100:00:00'],
])('%i ms are shown as %s', (ms, text) => {
  expect(counterText(ms)).toBe(text);
});
