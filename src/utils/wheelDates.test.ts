import { afterEach, expect, it, vi } from 'vitest';
import { createDateData, createYMDWHSData, creatTimeData } from './wheelDates';

afterEach(() => {
  vi.useRealTimers();
});

it('lists the months of each year and the days of each month', () => {
  const february = (year: number) => createDateData(1, year, year)[0]?.[year]?.[1]?.['02'];
  expect(february(2024)?.at(-1)).toBe('29');
  expect(february(2023)?.at(-1)).toBe('28');
  expect(createDateData(2, 2023, 2024).map((entry) => Object.keys(entry))).toEqual([['2023'], ['2024']]);
  expect(createDateData(2, 2023, 2023)[0]?.[2023]).toHaveLength(12);
  expect(createDateData().at(-1)).toHaveProperty(String(new Date().getFullYear()));
});

it.each([
  ['2024-01-31', '2023年6月1日 周四', '2024年8月31日 周六'],
  ['2024-05-01', '2023年10月1日 周日', '2024年12月31日 周二'],
  ['2024-06-15', '2023年11月1日 周三', '2024年12月31日 周二'],
  ['2024-08-15', '2024年1月1日 周一', '2025年2月28日 周五'],
  ['2024-12-31', '2024年4月1日 周一', '2025年6月30日 周一'],
])('on %s the days run from %s to %s', (today, first, last) => {
  vi.useFakeTimers({ now: new Date(`${today}T12:00:00`) });
  const [days = []] = createYMDWHSData();
  expect([days[0], days.at(-1)]).toEqual([first, last]);
  expect(new Set(days).size).toBe(days.length);
});

it('has every minute of a day', () => {
  const hours = creatTimeData();
  expect(hours.flatMap((hour) => Object.values(hour).flat())).toHaveLength(1440);
  expect(hours[7]?.['07']?.[30]).toBe('30');
  expect(createYMDWHSData().slice(1)).toEqual([hours.flatMap(Object.keys), hours[0]?.['00']]);
});
