import dayjs from 'dayjs';
import { type DateInput, dayOf, readDate } from '#/utils/dates';
import { openStateOf } from '#/utils/openState';
import { platformTime } from '#/utils/platformTime';

/** So many days before its end a family may renew what it has: that it has it is no news then. */
const DUE = 14;

/**
 * Whether it is news that somebody has something until `expireTime`, in Unix seconds. `said` is until when the page has said
 * they have it: any other day means that it was bought since, for however short a time. Where the page has said nothing,
 * what is due to be renewed is no news.
 */
export function isNews(expireTime: number | undefined, said: readonly (DateInput | undefined)[]) {
  if (openStateOf(expireTime) !== 2) return false;
  if (said.length > 0) return said.every((end) => dayOf(end) !== dayOf(expireTime));
  return readDate(expireTime).isAfter(dayjs(platformTime()).add(DUE, 'day'), 'day');
}
