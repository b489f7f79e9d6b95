import dayjs from 'dayjs';

export type Moment = dayjs.Dayjs;

/** A time that is written down: Unix seconds, or a text such as "2024-05-01 18:00". What time it is now tells `world.now()`. */
export const moment = (time: number | string): Moment => (typeof time === 'number' ? dayjs.unix(time) : dayjs(time));

/** The first moment of a day's week. */
export const mondayOf = (day: Moment) => day.subtract((day.day() + 6) % 7, 'day').startOf('day');

/** Whether a time in Unix seconds lies in a month such as "2024-05". */
export const isInMonth = (time: number, month: string) => moment(time).format('YYYY-MM') === month;
