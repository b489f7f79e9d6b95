import { twoDigits } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';

export type DateMode = 'date' | 'datetime' | 'time' | 'month';
export type DateBounds = { minimum?: Date; maximum?: Date };

/** Year, month (from 1), day, hour and minute. */
export type DateParts = [year: number, month: number, day: number, hour: number, minute: number];

const names = ['年', '月', '日', '时', '分'];
const lowest: DateParts = [1900, 1, 1, 0, 0];
const highest: DateParts = [2100, 12, 31, 23, 59];
const partsOfMode = { month: [0, 1], date: [0, 1, 2], datetime: [0, 1, 2, 3, 4], time: [3, 4] };

export const partsOf = (date: Date): DateParts => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
];

/** The date with which the wheels start: the nearest one within the bounds, or today if a form has no date yet. */
export function nearestDate(date: Date, { minimum, maximum }: DateBounds) {
  if (Number.isNaN(date.getTime())) return nearestDate(new Date(platformTime()), { minimum, maximum });
  if (minimum && date < minimum) return minimum;
  return maximum && date > maximum ? maximum : date;
}

export const dateOf = ([year, month, ...rest]: DateParts) => new Date(year, month - 1, ...rest);

/**
 * The wheels for the date that the user has requested. They show the nearest date that exists and is within the bounds, part by
 * part from the left. `requested` stays unchanged, so that a 31st isn't lost when the user turns past February.
 */
export function dateWheels(requested: DateParts, mode: DateMode, { minimum, maximum }: DateBounds) {
  const low = minimum ? partsOf(minimum) : lowest;
  const high = maximum ? partsOf(maximum) : highest;
  const shown = [...requested] as DateParts;
  const wheels = names.map((name, part) => {
    const isAt = (edge: DateParts) => shown.slice(0, part).every((value, index) => value === edge[index]);
    const [year, month] = shown;
    const longest = part === 2 ? new Date(year, month, 0).getDate() : Number.POSITIVE_INFINITY;
    const first = (isAt(low) ? low : lowest)[part] as number;
    const last = Math.min((isAt(high) ? high : highest)[part] as number, longest);
    const value = Math.max(Math.min(requested[part] as number, last), first);
    shown[part] = value;
    const labels = Array.from({ length: last - first + 1 }, (_, row) => labelOf(part, first + row));
    return { part, name, first, index: value - first, labels };
  });
  return { shown, wheels: wheels.filter(({ part }) => partsOfMode[mode].includes(part)) };
}

const labelOf = (part: number, value: number) => (part > 2 ? twoDigits(value) : value) + (names[part] as string);
