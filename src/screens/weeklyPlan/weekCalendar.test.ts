import { expect, it } from 'vitest';
import { weekDays, weekLabel } from './weekCalendar';

it.each([
  ['2024-09-01', '2024年08月 第4周', '2024-08-26'], // a Sunday
  ['2024-01-31', '2024年01月 第5周', '2024-01-29'],
  ['2024-02-04', '2024年01月 第5周', '2024-01-29'],
  ['2024-02-05', '2024年02月 第1周', '2024-02-05'],
  ['2025-01-01', '2024年12月 第5周', '2024-12-30'],
  ['2025-01-11', '2025年01月 第1周', '2025-01-06'],
])('%s lies in %s', (day, label, monday) => {
  const evening = new Date(`${day}T22:15:00`);
  expect(weekLabel(evening)).toBe(label);
  const days = weekDays(evening);
  expect(days).toHaveLength(7);
  expect(days[0]).toEqual(new Date(`${monday}T00:00:00`));
  expect(days.some((one) => one.toDateString() === evening.toDateString())).toBe(true);
});
