/*
 * Works out the semesters from the world's clock instead of storing them, so the running one
 * changes by itself as time moves on. `firstDayOf` finds where a semester begins and
 * `semesterFrom` derives the rest from that day.
 */
import type { Moment } from '../../core/calendar.ts';
import { refuse } from '../../core/reply.ts';
import type { World } from '../../core/world.ts';
import type { Semester } from './records.ts';

/** The semester before the current one, and the current one. */
export function semesters(world: World): Semester[] {
  const running = firstDayOf(world.now());
  // The day before the running semester lies in the previous one, so `firstDayOf` finds its start.
  return [semesterFrom(firstDayOf(running.subtract(1, 'day')), false), semesterFrom(running, true)];
}

export const runningSemester = (world: World) => semesterFrom(firstDayOf(world.now()), true);

export const findSemester = (world: World, semesterId: number) =>
  semesters(world).find(({ id }) => id === semesterId) ?? refuse(404, '该学期不存在');

/** The first day of the semester of that day. Semesters begin in September and February. */
function firstDayOf(day: Moment) {
  // Months count from 0. October 2026 gives 2026-09-01, January 2027 also gives 2026-09-01, and
  // August 2026 gives 2026-02-01.
  const month = day.startOf('month');
  if (month.month() >= 8) return month.month(8);
  return month.month() === 0 ? month.subtract(4, 'month') : month.month(1);
}

function semesterFrom(start: Moment, isRunning: boolean): Semester {
  const isAutumn = start.month() === 8;
  // A start of 2026-09-01 gives the id 2609 and ends on 2027-01-31; 2026-02-01 gives 2602 and ends
  // on 2026-08-31.
  return {
    id: Number(start.format('YYMM')),
    name: `${start.year()}年${isAutumn ? '秋' : '春'}季学期`,
    startDate: start.format('YYYY-MM-DD'),
    endDate: start
      .add(isAutumn ? 5 : 7, 'month')
      .subtract(1, 'day')
      .format('YYYY-MM-DD'),
    isRunning,
  };
}
