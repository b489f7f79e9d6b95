import dayjs from 'dayjs';
import { type DateInput, dayOf, readDate } from '#/utils/dates';
import { openStateOf } from '#/utils/openState';
import { platformTime } from '#/utils/platformTime';

/** How many days before its end a service may be renewed: from then on, nobody has to be told that the family still has it. */
const DUE = 14;

/**
 * Whether it is news to the user that somebody has a service until `expireTime`, in Unix seconds. `shownDays` holds the last days
 * that the page has shown: any other day means that the service was bought since. If the page has shown none, a service that
 * is due for renewal is no news.
 */
export function isNewToUser(expireTime: number | undefined, shownDays: readonly (DateInput | undefined)[]) {
  if (openStateOf(expireTime) !== 2) return false;
  if (shownDays.length > 0) return shownDays.every((end) => dayOf(end) !== dayOf(expireTime));
  return readDate(expireTime).isAfter(dayjs(platformTime()).add(DUE, 'day'), 'day');
}
