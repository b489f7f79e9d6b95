import dayjs from 'dayjs';

export type Moment = dayjs.Dayjs;

/** Parses a stored time: Unix seconds, or a text such as "2024-05-01 18:00". For the current time use `world.now()`. */
export const moment = (time: number | string): Moment => (typeof time === 'number' ? dayjs.unix(time) : dayjs(time));

/** Monday 00:00 of the day's week. */
export const mondayOf = (day: Moment) => day.subtract((day.day() + 6) % 7, 'day').startOf('day');

/** Whether a time in Unix seconds lies in a month such as "2024-05". */
export const isInMonth = (time: number, month: string) => moment(time).format('YYYY-MM') === month;
