import { expect, it } from 'vitest';
import { getDateInfo, getWeeksInMonth } from './weeks';

it.each([
  ['2024-03-01', '2024-02', 4, '2024-02', 3, 5, '2024-02-26'], // a Friday before the month's first Monday
  ['2024-03-04', '2024-03', 1, '2024-02', 4, 1, '2024-03-04'],
  ['2024-03-10', '2024-03', 1, '2024-02', 4, 7, '2024-03-04'],
  ['2023-12-31', '2023-12', 4, '2023-12', 3, 7, '2023-12-25'],
  ['2024-01-01', '2024-01', 1, '2023-12', 4, 1, '2024-01-01'],
  ['2024-05-05', '2024-04', 5, '2024-04', 4, 7, '2024-04-29'],
  ['2024-05-06', '2024-05', 1, '2024-04', 5, 1, '2024-05-06'],
  ['2023-01-01', '2022-12', 4, '2022-12', 3, 7, '2022-12-26'],
])('%s lies in a week of %s', (day, date, weekNo, lastWeekDate, lastWeekNo, weekDay, firstDayOfWeek) => {
  const facts = { date, weekNo, lastWeekDate, lastWeekNo, weekDay, firstDayOfWeek };
  expect(getDateInfo(day)).toEqual(facts);
  const evening = new Date(`${day}T23:59:00`);
  expect(getDateInfo(evening)).toEqual(facts);
  expect(getDateInfo(evening.getTime() / 1000)).toEqual(facts);
});

it('counts the Mondays of a month', () => {
  const days = ['2024-03-01', '2024-03-31', '2024-04-17', '2024-02-29', '2021-02-28', '2024-12-30'];
  expect(days.map(getWeeksInMonth)).toEqual([4, 4, 5, 4, 4, 5]);
});
