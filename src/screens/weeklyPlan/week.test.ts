import { expect, it } from 'vitest';
import { positionInWeek, weekLabel } from './week';

it.each([
  ['2024-09-01', '2024年08月 第4周', '2024-08-26', 6],
  ['2024-01-31', '2024年01月 第5周', '2024-01-29', 2],
  ['2024-02-04', '2024年01月 第5周', '2024-01-29', 6],
  ['2024-02-05', '2024年02月 第1周', '2024-02-05', 0],
  ['2025-01-01', '2024年12月 第5周', '2024-12-30', 2],
  ['2025-01-11', '2025年01月 第1周', '2025-01-06', 5],
])('%s lies in %s', (day, label, startDate, dayIndex) => {
  const evening = new Date(`${day}T22:15:00`);
  expect(weekLabel(evening)).toBe(label);
  expect(positionInWeek(evening)).toEqual({ startDate, dayIndex });
});
