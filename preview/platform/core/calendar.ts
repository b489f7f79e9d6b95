import dayjs from 'dayjs';

/** The first moment of a day's week. */
export const mondayOf = (day: dayjs.Dayjs) => day.subtract((day.day() + 6) % 7, 'day').startOf('day');

/** Whether a time in Unix seconds lies in a month such as "2024-05". */
export const isInMonth = (time: number, month: string) => dayjs.unix(time).format('YYYY-MM') === month;
