import dayjs from 'dayjs';
import { dayOf, startDay } from '#/utils/dates';

// The platform keeps a day as the Unix seconds at which it begins here; 0 stands for none.

export const secondsOf = (day: Date | string) => dayjs(day).startOf('day').unix();

/** A record without the day shows today. */
export const dayText = (seconds: number) => dayOf(startDay(seconds));
