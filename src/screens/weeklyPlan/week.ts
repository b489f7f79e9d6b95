import type { DateInput } from '#/utils/dates';
import { getDateInfo } from '#/utils/weeks';

/** The Monday that identifies a day's week, and the day's index in that week, 0 to 6. */
export function positionInWeek(day: DateInput) {
  const { firstDayOfWeek, weekDay } = getDateInfo(day);
  return { startDate: firstDayOfWeek, dayIndex: weekDay - 1 };
}

/** The week of a day, such as "2024年08月 第4周": it is counted in the month of its Monday. */
export function weekLabel(day: DateInput) {
  const { date, weekNo } = getDateInfo(day);
  const [year, month] = date.split('-');
  return `${year}年${month}月 第${weekNo}周`;
}
