import dayjs from 'dayjs';
import { platformTime } from './platformTime';

/** A date, a date string, or milliseconds. Up to ten digits, as a number or a string, are seconds, as the servers send them. */
export type DateInput = Date | number | string;

const weekdays = ['日', '一', '二', '三', '四', '五', '六'];

/** Replaces {y} {m} {d} {h} {i} {s} and {a} (the weekday) in a template. Returns null if the time is missing or unreadable. */
export function parseTime(time?: DateInput | null, template = '{y}-{m}-{d} {h}:{i}:{s}') {
  const date = readDate(time);
  if (!date.isValid()) return null;
  const values: Record<string, number | string | undefined> = {
    y: date.year(),
    m: date.month() + 1,
    d: date.date(),
    h: date.hour(),
    i: date.minute(),
    s: date.second(),
    a: weekdays[date.day()],
  };
  return template.replace(/{[ymdhisa]*([ymdhisa])}/g, (_, mark: string) => {
    const value = values[mark];
    return typeof value === 'number' ? twoDigits(value) : String(value);
  });
}

/** "YYYY-MM-DD", or null if the time is missing or unreadable. */
export const dayOf = (time?: DateInput | null) => parseTime(time, '{y}-{m}-{d}');

/** Returns the time as a local date. Returns an invalid date if the time is missing, 0 or less. */
export function readDate(time?: DateInput | null) {
  if (!time || Number(time) <= 0) return dayjs(null);
  if (time instanceof Date || Number.isNaN(Number(time))) return dayjs(time);
  return dayjs(Number(time) * (Number(time) < 1e10 ? 1000 : 1));
}

/** The day with which a page or a date picker opens: `given`, or today if that is missing or unreadable. */
export function startDay(given?: DateInput | null) {
  const day = readDate(given);
  // A day before 1970, such as "0000-00-00", counts as missing.
  return (day.valueOf() > 0 ? day : dayjs(platformTime())).toDate();
}

export function twoDigits(value: number) {
  return String(value).padStart(2, '0');
}

/** The local time of a server's "YYYY-MM-DD hh:mm:ss", or of its date part alone. */
export function jsCoreDateCreator(text: string) {
  return dayjs(text).toDate();
}

/** "周日" for 0 to "周六" for 6. */
export function filterWeekday(day: number | string = 0) {
  return /^[0-6]$/.test(String(day)) ? `周${weekdays[Number(day)]}` : '';
}

/** "周一" for 1 to "周日" for 7. */
export function filterSortWeekday(day: number | string = 0) {
  return /^[1-7]$/.test(String(day)) ? `周${weekdays[Number(day) % 7]}` : '';
}

/** A child's age, such as "3岁  2个月  10天"; a month counts as 30 days. */
export function getAge(birthday?: string | null) {
  const birth = readDate(birthday);
  if (!birth.isValid()) return '';
  const today = dayjs(platformTime());
  let years = today.year() - birth.year();
  let months = today.month() - birth.month();
  let days = today.date() - birth.date();
  if (days < 0) {
    months -= 1;
    days += 30;
  }
  if (months < 0) {
    years -= 1;
    months += 12;
  }
  if (years < 0) return '0天';
  const age = (years ? `${years}岁  ` : '') + (months ? `${months}个月  ` : '') + (days ? `${days}天` : '');
  return age || '0天';
}

/** How long a membership service runs; its last day still counts. */
export function getMemberStatus(endDate?: string | null) {
  if (!endDate) return '未开通';
  return dayjs(endDate).isBefore(platformTime(), 'day') ? '已过期' : `${endDate} 到期`;
}

/** How long an order can be paid, in seconds. */
export const PAY_WINDOW = 1800;

/** The seconds left of a countdown that began at `start`, in milliseconds or as a date string. */
export function getRemainTime(start: number | string, seconds = PAY_WINDOW) {
  const elapsed = Math.trunc((platformTime() - dayjs(start).valueOf()) / 1000);
  return Math.max(seconds - elapsed, 0) || 0; // and not NaN
}
