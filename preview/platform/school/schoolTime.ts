import type { Moment } from '../core/calendar.ts';
import type { World } from '../core/world.ts';

/** Schools are open from 8:00 to 17:00. In minutes. */
const OPENING = 8 * 60;
const OPEN_TIME = 9 * 60;

/**
 * The time of a seed: so many days and minutes ago. The minutes only count while schools are open: whenever a world begins,
 * nothing in its school is dated at night.
 */
export function schoolTimeAgo(world: World, days: number, minutes = 0): Moment {
  const today = world.now().startOf('day');
  const sinceOpening = world.now().diff(today, 'minute') - OPENING;
  const minute = Math.min(Math.max(sinceOpening, 0), OPEN_TIME) - minutes;
  const nights = minute > 0 ? 0 : Math.floor(-minute / OPEN_TIME) + 1;
  return today.subtract(days + nights, 'day').add(OPENING + minute + nights * OPEN_TIME, 'minute');
}
