import type dayjs from 'dayjs';
import { type DateInput, readDate } from './dates';

/** The days of a month as "YYYY-MM-DD". `isFilled`: also the days of other months in its first and last week. */
export function monthDays(month: DateInput, { isFilled = false } = {}) {
  const first = readDate(month).startOf('month');
  const last = first.endOf('month');
  return isFilled ? days(mondayOf(first), mondayOf(last).add(6, 'day')) : days(first, last);
}

/** The week of a day, from Monday to Sunday. */
export function weekDays(day: DateInput) {
  const first = mondayOf(readDate(day));
  return days(first, first.add(6, 'day'));
}

/** From 0 for a Monday to 6 for a Sunday. */
export function daysAfterMonday(day: DateInput) {
  return (readDate(day).day() + 6) % 7;
}

export const mondayOf = (day: dayjs.Dayjs) => day.subtract((day.day() + 6) % 7, 'day');

function days(first: dayjs.Dayjs, last: dayjs.Dayjs) {
  const count = Math.round(last.startOf('day').diff(first.startOf('day'), 'day', true)) + 1;
  return Array.from({ length: count }, (_, index) => first.add(index, 'day').format('YYYY-MM-DD'));
}
