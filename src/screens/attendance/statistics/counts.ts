import type { ClassCounts, SchoolCounts } from '#/screens/attendance/requests/statistics';
import { type Tile, tilesOf } from '#/screens/attendance/tiles';
import { today } from '#/services/useToday';

/** `rate`: the share of those who came, 0 to 100. */
export type Totals = { rate: number; tiles: readonly Tile[] };

/** In percent; 0 if nobody is expected. */
const rateOf = (present = 0, expected = 0) => (expected ? (present * 100) / expected : 0);

/** Cut, not rounded: 100% is shown only if everybody came. */
export const rateText = (rate: number) => `${String(rate).slice(0, 4)}%`;

export const schoolTotals = (counts: SchoolCounts): Totals => ({
  rate: rateOf(counts.attendance, counts.headCount),
  tiles: tilesOf(counts, [
    ['应出勤', 'headCount'],
    ['已出勤', 'attendance'],
    ['缺勤', 'unAttendance'],
    ['请假', 'leave'],
    ['迟到', 'beLated'],
    ['早退', 'leaveEarly'],
    ['缺卡', 'miss'],
  ]),
});

/** The totals of a class, or of the whole staff. */
export const classTotals = (counts: Partial<ClassCounts>): Totals => ({
  rate: rateOf(counts.attendCount, counts.headCount),
  tiles: tilesOf(counts, [
    ['应出勤', 'headCount'],
    ['已出勤', 'attendCount'],
    ['缺勤', 'absenteeismCount'],
    ['缺卡', 'missCount'],
    ['请假', 'leaveCount'],
    ['迟到', 'beLateCount'],
    ['早退', 'leaveEarlyCount'],
  ]),
});

/** The day to open a person's calendar with, from a month: today, or the first day of an earlier month. */
export const dayToOpen = (month: string) => (today().startsWith(month) ? today() : `${month}-01`);
