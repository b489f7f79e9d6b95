import { type DateInput, readDate } from './dates';
import { mondayOf } from './monthDays';

/**
 * The school week of a day, by which menus are kept. A week runs from Monday to Sunday and belongs to the month of its
 * Monday; the weeks of a month count from 1.
 */
export function getDateInfo(day: DateInput) {
  const date = readDate(day);
  const monday = mondayOf(date);
  const lastMonday = monday.subtract(7, 'day');
  return {
    date: monday.format('YYYY-MM'),
    weekNo: Math.ceil(monday.date() / 7),
    lastWeekDate: lastMonday.format('YYYY-MM'),
    lastWeekNo: Math.ceil(lastMonday.date() / 7),
    /** 1 Monday to 7 Sunday */
    weekDay: date.day() || 7,
    firstDayOfWeek: monday.format('YYYY-MM-DD'),
  };
}

/** The number of Mondays in a day's month. */
export function getWeeksInMonth(day: DateInput) {
  const lastMonday = mondayOf(readDate(day).endOf('month'));
  return Math.ceil(lastMonday.date() / 7);
}
