import { filterOpenState } from './codeTables';
import { dayOf } from './dates';
import { platformTime } from './platformTime';

/** The state of a paid service, as a code of `filterOpenState`. `expireTime`: Unix seconds; 0 or missing if never opened. */
export function openStateOf(expireTime: number | undefined, now = platformTime()) {
  if (!expireTime) return 1;
  return expireTime * 1000 <= now ? 3 : 2;
}

/** Says whether a paid service is open for somebody, and on which day it ends. */
export function openStateText(expireTime: number | undefined, now = platformTime()) {
  const state = openStateOf(expireTime, now);
  return filterOpenState(state) + (state === 2 ? `：${dayOf(expireTime)}` : '');
}
