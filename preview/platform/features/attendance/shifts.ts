import { moment } from '../../core/calendar.ts';
import type { Role, Slot } from './records.ts';

const slots: Record<Role, Slot[]> = {
  1: [
    { timeSlotNum: 1, time: '08:00', isEnd: false, opens: '06:30', closes: '10:00' },
    { timeSlotNum: 2, time: '12:00', isEnd: true, opens: '11:00', closes: '13:00' },
    { timeSlotNum: 3, time: '13:30', isEnd: false, opens: '13:00', closes: '15:00' },
    { timeSlotNum: 4, time: '17:00', isEnd: true, opens: '16:00', closes: '20:00' },
  ],
  2: [
    { timeSlotNum: 1, time: '08:30', isEnd: false, opens: '07:00', closes: '10:00' },
    { timeSlotNum: 2, time: '16:30', isEnd: true, opens: '15:00', closes: '18:30' },
  ],
};

/** The slots of a working day, earliest first: every start of a shift is followed by its end. */
export const slotsOf = (role: Role) => slots[role];

/** The time at which the punch of a slot is due. */
export const dueTimeOf = ({ role, timeSlotNum }: { role: Role; timeSlotNum: number }) =>
  slots[role].find((slot) => slot.timeSlotNum === timeSlotNum)?.time ?? '';

export function isWorkday(date: string) {
  const isOne = workdays.get(date) ?? moment(date).day() % 6 !== 0;
  workdays.set(date, isOne);
  return isOne;
}
/** A cache, because one month of a large school calls `isWorkday` tens of thousands of times. */
const workdays = new Map<string, boolean>();

/** The days of a month, "YYYY-MM-DD". */
export const daysIn = (month: string) =>
  Array.from({ length: moment(`${month}-01`).daysInMonth() }, (_, index) => `${month}-${twoDigits(index + 1)}`);

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The minutes from one time of day, "HH:mm", to another. */
export const minutesBetween = (from: string, to: string) => minutes(to) - minutes(from);
const minutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));

/** Adds minutes to a time of day, "HH:mm". */
export function timeAfter(time: string, more: number) {
  const sum = minutes(time) + more;
  return `${twoDigits(Math.floor(sum / 60))}:${twoDigits(sum % 60)}`;
}

/** How many minutes of working time on one day lie between two times, "YYYY-MM-DD HH:mm". */
export function workMinutesOn(role: Role, date: string, start: string, end: string) {
  let sum = 0;
  for (const [index, { time, isEnd }] of slotsOf(role).entries()) {
    if (!isEnd) continue;
    const from = latest(start, `${date} ${slotsOf(role)[index - 1]?.time}`);
    const to = earliest(end, `${date} ${time}`);
    if (from < to) sum += minutesBetween(from.slice(11), to.slice(11));
  }
  return sum;
}

export function workMinutes(role: Role, start: string, end: string) {
  let sum = 0;
  for (let day = moment(start.slice(0, 10)); !day.isAfter(end); day = day.add(1, 'day')) {
    const date = day.format('YYYY-MM-DD');
    if (isWorkday(date)) sum += workMinutesOn(role, date, start, end);
  }
  return sum;
}

const earliest = (one: string, other: string) => (one < other ? one : other);
const latest = (one: string, other: string) => (one > other ? one : other);
