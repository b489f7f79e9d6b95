import type { DateInput } from '#/utils/dates';
import { getDateInfo } from '#/utils/weeks';

/** Where a day stands: the Monday by which its week is known, and its place after that Monday, 0 to 6. */
export function placeOf(day: DateInput) {
  const { firstDayOfWeek, weekDay } = getDateInfo(day);
  return { startDate: firstDayOfWeek, dayIndex: weekDay - 1 };
}

/** The week of a day, such as "2024年08月 第4周": it is counted in the month of its Monday. */
export function weekLabel(day: DateInput) {
  const { date, weekNo } = getDateInfo(day);
  const [year, month] = date.split('-');
  return `${year}年${month}月 第${weekNo}周`;
}
