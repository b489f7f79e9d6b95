import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  filterSortWeekday,
  filterWeekday,
  getAge,
  getMemberStatus,
  getRemainTime,
  jsCoreDateCreator,
  parseTime,
  startDay,
} from './dates';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 20, 15, 0, 0) });
});
afterEach(() => {
  vi.useRealTimers();
});

const morning = new Date(2024, 2, 5, 8, 7, 9);
const seconds = morning.getTime() / 1000;

describe('parseTime', () => {
  it.each([
    ['seconds', seconds],
    ['seconds as text', String(seconds)],
    ['milliseconds', seconds * 1000],
    ['a date', morning],
    ['a text with dashes', '2024-03-05 08:07:09'],
    ['a text with slashes', '2024/03/05 08:07:09'],
    ['a moment of another time zone', morning.toISOString()],
  ])('reads %s', (_, time) => {
    expect(parseTime(time)).toBe('2024-03-05 08:07:09');
  });

  it('reads seconds from before September 2001', () => {
    expect(parseTime(new Date(1999, 8, 1).getTime() / 1000, '{y}-{m}-{d}')).toBe('1999-09-01');
  });

  it('reads a date without a time as local midnight, in any time zone', () => {
    expect(parseTime('2024-03-05')).toBe('2024-03-05 00:00:00');
  });

  it.each([undefined, null, '', 0, '0', -5, new Date(0), 'tomorrow', new Date(Number.NaN)])(
    'gives null for %s',
    (time) => {
      expect(parseTime(time)).toBeNull();
    },
  );

  it.each([
    ['{y}年{m}月{d}日 周{a}', '2024年03月10日 周日'],
    ['{y}-{m}-{d}_{h}-{i}-{s}.jpg', '2024-03-10_00-00-00.jpg'],
    ['{ymd}', '10'],
    ['08:30', '08:30'],
    ['{x} {}', '{x} {}'],
  ])('fills the template %s', (template, text) => {
    expect(parseTime('2024-03-10', template)).toBe(text);
  });
});

it('startDay returns the day from a link, or today', () => {
  expect(startDay('2024-03-10')).toEqual(new Date(2024, 2, 10));
  for (const none of [undefined, '', 'soon', '0000-00-00']) expect(startDay(none)).toEqual(new Date());
});

describe('getAge', () => {
  it.each([
    ['2021-03-10', '3岁  2个月  10天'],
    ['2021-03-25', '3岁  1个月  25天'],
    ['2021-07-25', '2岁  9个月  25天'],
    ['2021-05-20', '3岁  '],
    ['2024-02-20', '3个月  '],
    ['2024-05-20', '0天'],
    ['2024-05-21', '0天'],
    ['2025-01-01', '0天'],
    ['', ''],
    [undefined, ''],
  ])('of %s is "%s"', (birthday, age) => {
    expect(getAge(birthday)).toBe(age);
  });
});

it('names weekdays by numbers in which Sunday is 0, or 7', () => {
  expect([0, 1, 6, '3', 7, -1, '', 'length'].map((day) => filterWeekday(day))).toEqual([
    ...['周日', '周一', '周六', '周三'],
    ...['', '', '', ''],
  ]);
  expect([1, 6, 7, '7', 0, 8, ''].map((day) => filterSortWeekday(day))).toEqual([
    ...['周一', '周六', '周日', '周日'],
    ...['', '', ''],
  ]);
  expect([filterWeekday(), filterSortWeekday()]).toEqual(['周日', '']);
});

it('a membership is still valid on its last day', () => {
  expect([undefined, '2024-05-19', '2024-05-20', '2025-01-01'].map(getMemberStatus)).toEqual([
    ...['未开通', '已过期', '2024-05-20 到期', '2025-01-01 到期'],
  ]);
});

it('counts down in whole seconds and stops at 0', () => {
  expect(getRemainTime(Date.now() - 600_000)).toBe(1200);
  expect(getRemainTime(Date.now() - 600_900)).toBe(1200);
  expect(getRemainTime('2024-05-20 14:50:00', 700)).toBe(100);
  expect(getRemainTime(Date.now() - 3_600_000)).toBe(0);
});

it('reads times from servers as local times', () => {
  expect(jsCoreDateCreator('2024-03-05 08:07:09')).toEqual(morning);
  expect(jsCoreDateCreator('2024-12-31')).toEqual(new Date(2024, 11, 31));
});
