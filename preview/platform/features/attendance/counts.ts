import type { Day, Result } from './attendance.ts';

/** What days come to: of one person in days and times, of many in people. */
export type Counts = {
  /** How often somebody was expected. */
  headCount: number;
  /** With a punch at least. */
  attendance: number;
  /** Without a punch or a leave, once a slot is over. */
  unAttendance: number;
  leave: number;
  beLated: number;
  leaveEarly: number;
  /** Missing punches of those who were there. */
  miss: number;
};

const nothing: Counts = {
  headCount: 0,
  attendance: 0,
  unAttendance: 0,
  leave: 0,
  beLated: 0,
  leaveEarly: 0,
  miss: 0,
};

export const isPresent = ({ results }: Day) => results.some(({ punch }) => punch);
export const isOnLeave = ({ leaves }: Day) => leaves.length > 0;
export const isAbsent = (day: Day) =>
  !isPresent(day) && !isOnLeave(day) && day.results.some(({ status }) => status === 4);

/** One person's days. */
export const countDays = (days: Day[]) => sum(days.map(countDay));

/** The days of many people: who is late twice on one day is one late person. */
export const countPeople = (days: Day[]) =>
  sum(days.map(countDay).map((day) => mapCounts((name) => Math.min(1, day[name]))));

function countDay(day: Day): Counts {
  const times = (status: Result['status']) => day.results.filter((result) => result.status === status).length;
  return {
    headCount: day.results.length > 0 ? 1 : 0,
    attendance: isPresent(day) ? 1 : 0,
    unAttendance: isAbsent(day) ? 1 : 0,
    leave: isOnLeave(day) ? 1 : 0,
    beLated: times(2),
    leaveEarly: times(3),
    miss: isAbsent(day) ? 0 : times(4),
  };
}

const mapCounts = (count: (name: keyof Counts) => number) =>
  Object.fromEntries(Object.keys(nothing).map((name) => [name, count(name as keyof Counts)])) as Counts;

const sum = (all: Counts[]) => mapCounts((name) => all.reduce((total, one) => total + one[name], 0));

/** The same under the names that the lists of classes and the calendar use. */
export const asClassCounts = ({ headCount, attendance, unAttendance, leave, beLated, leaveEarly, miss }: Counts) => ({
  headCount,
  attendCount: attendance,
  absenteeismCount: unAttendance,
  leaveCount: leave,
  beLateCount: beLated,
  leaveEarlyCount: leaveEarly,
  missCount: miss,
});
