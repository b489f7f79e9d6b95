import { dayOf, readDate } from '#/utils/dates';

const DAY = 86_400_000;

/** How many days are left to open a card, including today. */
export const daysLeft = (endTime: string | undefined, now: number) =>
  Math.max(0, Math.ceil((readDate(endTime).valueOf() - now) / DAY)) || 0;

/** The last day of a membership that starts now and lasts `days`. */
export const validUntil = (days: number, now: number) => dayOf(now + days * DAY);
