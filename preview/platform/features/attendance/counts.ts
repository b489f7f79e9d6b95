import type { Day, Result } from './attendance.ts';

/** Totals of some days. For one person they count days and punches, for many people they count people. */
export type Counts = {
  /** How often somebody was expected. */
  headCount: number;
  /** With at least one punch. */
  attendance: number;
  /** Without a punch or a leave, once a slot is over. */
  unAttendance: number;
  leave: number;
  beLated: number;
  leaveEarly: number;
  /** Missing punches of those who were there. */
  miss: number;
};

export const isPresent = ({ results }: Day) => results.some(({ punch }) => punch);
export const isOnLeave = ({ leaves }: Day) => leaves.length > 0;
export const isAbsent = (day: Day) =>
  !isPresent(day) && !isOnLeave(day) && day.results.some(({ status }) => status === 4);

/** Totals of one person's days. */
export const countDays = (days: Day[]) => count(days, Number.POSITIVE_INFINITY);

/** Totals of many people's days. Someone who is late twice on one day counts once. */
export const countPeople = (days: Iterable<Day>) => count(days, 1);

function count(days: Iterable<Day>, maxPerDay: number): Counts {
  const counts = { headCount: 0, attendance: 0, unAttendance: 0, leave: 0, beLated: 0, leaveEarly: 0, miss: 0 };
  for (const day of days) {
    const times = (status: Result['status']) =>
      Math.min(maxPerDay, day.results.filter((result) => result.status === status).length);
    counts.headCount += day.results.length > 0 ? 1 : 0;
    counts.attendance += isPresent(day) ? 1 : 0;
    counts.unAttendance += isAbsent(day) ? 1 : 0;
    counts.leave += isOnLeave(day) ? 1 : 0;
    counts.beLated += times(2);
    counts.leaveEarly += times(3);
    counts.miss += isAbsent(day) ? 0 : times(4);
  }
  return counts;
}

/** Counts under the names that the lists of classes and the calendar use. */
export const asClassCounts = ({ headCount, attendance, unAttendance, leave, beLated, leaveEarly, miss }: Counts) => ({
  headCount,
  attendCount: attendance,
  absenteeismCount: unAttendance,
  leaveCount: leave,
  beLateCount: beLated,
  leaveEarlyCount: leaveEarly,
  missCount: miss,
});
