import dayjs from 'dayjs';

/** The month of `now` and the eleven before it, "YYYY-MM", the newest first. */
export const generatePastMonths = (now: number) =>
  Array.from({ length: 12 }, (_, back) => dayjs(now).startOf('month').subtract(back, 'month').format('YYYY-MM'));
