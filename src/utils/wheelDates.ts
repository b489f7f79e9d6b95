import dayjs from 'dayjs';
import { filterWeekday, twoDigits } from './dates';
import { platformTime } from './platformTime';

/** The rows of linked wheels: each row of a wheel holds the rows of the next wheel. */
type Linked<Rows> = Record<string, Rows>[];

/** Years with their months. Kind 1: also the days of each month. */
export function createDateData(kind?: 1, firstYear?: number, lastYear?: number): Linked<Linked<string[]>>;
export function createDateData(kind: number, firstYear?: number, lastYear?: number): Linked<string[]>;
export function createDateData(kind = 1, firstYear = 2022, lastYear = dayjs(platformTime()).year()) {
  return labels(firstYear, lastYear).map((year) => {
    const months = labels(1, 12);
    if (kind !== 1) return { [year]: months };
    return { [year]: months.map((month) => ({ [month]: labels(1, dayjs(`${year}-${month}`).daysInMonth()) })) };
  });
}

/** Three wheels: the days of the months around this one, with their weekdays; hours; minutes. */
export function createYMDWHSData() {
  const thisMonth = dayjs(platformTime()).startOf('month');
  const month = thisMonth.month() + 1;
  const end = thisMonth.add(month > 5 ? 7 : 8, 'month');
  const days: string[] = [];
  for (let day = thisMonth.subtract(month > 8 ? 8 : 7, 'month'); day.isBefore(end); day = day.add(1, 'day')) {
    days.push(`${day.format('YYYY年M月D日')} ${filterWeekday(day.day())}`);
  }
  return [days, labels(0, 23), labels(0, 59)];
}

/** Hours with their minutes. */
export function creatTimeData(): Linked<string[]> {
  return labels(0, 23).map((hour) => ({ [hour]: labels(0, 59) }));
}

/** How a wheel picker looks and what it says, for callers to copy and complete; colours are red, green, blue, opacity. */
export const optionsPicker = {
  isLoop: false,
  maxLabelLength: 50,
  toolbarFontSize: 14,
  title: '请选择',
  titleColor: [0, 0, 0, 1],
  confirmText: '确定',
  confirmColor: [63, 218, 184, 1],
  cancelText: '取消',
  cancelColor: [204, 204, 204, 1],
  toolbarColor: [255, 255, 255, 1],
  wheelColor: [255, 255, 255, 1],
};

function labels(first: number, last: number) {
  return Array.from({ length: last - first + 1 }, (_, i) => twoDigits(first + i));
}
