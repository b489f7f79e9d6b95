import { expect, test } from 'vitest';
import { monthDays, weekDays } from './monthDays';

test.each([
  ['2024-02', 29, 35, '2024-01-29', '2024-03-03'],
  ['2021-02', 28, 28, '2021-02-01', '2021-02-28'], // begins on a Monday and ends on a Sunday
  ['2024-09', 30, 42, '2024-08-26', '2024-10-06'], // begins on a Sunday
])('%s has %i days, and fills %i cells of a calendar', (month, own, filled, first, last) => {
  expect(monthDays(month)).toHaveLength(own);
  const days = monthDays(month, { isFilled: true });
  expect([days.length, days[0], days.at(-1)]).toEqual([filled, first, last]);
});

test('a week runs from Monday to Sunday', () => {
  const week = ['2024-04-29', '2024-04-30', '2024-05-01', '2024-05-02', '2024-05-03', '2024-05-04', '2024-05-05'];
  expect(weekDays('2024-05-05')).toEqual(week);
  expect(weekDays('2024-04-29')).toEqual(week);
});
