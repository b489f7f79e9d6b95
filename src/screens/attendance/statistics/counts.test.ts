import { afterEach, expect, test, vi } from 'vitest';
import { classTotals, dayToOpen, rateText, schoolTotals } from './counts';

afterEach(() => void vi.useRealTimers());

test.each([
  [1, 3, '33.3%'],
  [2, 3, '66.6%'],
  [1, 16, '6.25%'],
  [1999, 2000, '99.9%'],
  [5, 5, '100%'],
  [0, 0, '0%'],
])('the attendance rate of %i out of %i people is %s', (present, expected, text) => {
  expect(rateText(classTotals({ attendCount: present, headCount: expected }).rate)).toBe(text);
  expect(rateText(schoolTotals({ attendance: present, headCount: expected }).rate)).toBe(text);
});

test('opening the current month shows today, opening an earlier month shows its first day', () => {
  vi.useFakeTimers({ now: new Date(2025, 4, 9, 10) });
  expect(['2025-05', '2025-04', '2024-05'].map(dayToOpen)).toEqual(['2025-05-09', '2025-04-01', '2024-05-01']);
});
