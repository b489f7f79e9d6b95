import dayjs from 'dayjs';
import type { DateInput } from '../../utils/dates';
import { getDateInfo } from '../../utils/weeks';

/** The week of a day, such as "2024年08月 第4周": it is counted in the month of its Monday. */
export function weekLabel(day: DateInput) {
  const { date, weekNo } = getDateInfo(day);
  const [year, month] = date.split('-');
  return `${year}年${month}月 第${weekNo}周`;
}

/** The seven days of a day's week, from Monday on, each at its start. */
export function weekDays(day: DateInput) {
  const monday = dayjs(getDateInfo(day).firstDayOfWeek);
  return Array.from({ length: 7 }, (_, index) => monday.add(index, 'day').toDate());
}
