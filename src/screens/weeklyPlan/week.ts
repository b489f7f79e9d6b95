import dayjs from 'dayjs';
import { type DateInput, readDate } from '#/utils/dates';
import { getDateInfo } from '#/utils/weeks';

/** The day to open with; today when none is given, or none that can be read. */
export function startDay(given?: DateInput) {
  const day = readDate(given);
  // Days before 1970 stand for none, as "0000-00-00" does.
  return (day.valueOf() > 0 ? day : dayjs()).toDate();
}

/** Where a day stands: the Monday by which its week is known, and its place after that Monday, 0 to 6. */
export function placeOf(day: Date) {
  const { firstDayOfWeek, weekDay } = getDateInfo(day);
  return { startDate: firstDayOfWeek, dayIndex: weekDay - 1 };
}

/** The week of a day, such as "2024年08月 第4周": it is counted in the month of its Monday. */
export function weekLabel(day: Date) {
  const { date, weekNo } = getDateInfo(day);
  const [year, month] = date.split('-');
  return `${year}年${month}月 第${weekNo}周`;
}
