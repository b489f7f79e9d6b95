import dayjs from 'dayjs';
import { dayOf, startDay } from '#/utils/dates';

// The platform stores a day as the Unix seconds of its start in local time; 0 means no day.

export const secondsOf = (day: Date | string) => dayjs(day).startOf('day').unix();

/** The day as text; today if the record has none. */
export const dayText = (seconds: number) => dayOf(startDay(seconds));
