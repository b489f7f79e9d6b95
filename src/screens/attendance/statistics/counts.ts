import type { ClassCounts, SchoolCounts } from '#/screens/attendance/requests/statistics';
import { type Tile, tilesOf } from '#/screens/attendance/tiles';
import { today } from '#/services/useToday';

/** `rate`: the share of those who came, 0 to 100. */
export type Totals = { rate: number; tiles: readonly Tile[] };

/** Where nobody is expected, nobody is missing either; the rate is 0 all the same. */
const rateOf = (present = 0, expected = 0) => (expected ? (present * 100) / expected : 0);

/** Cut, not rounded: only a full house has 100%. */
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

/** Of a class, or of the whole staff. */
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

/** The day on which a person's calendar opens from a month: today, or the first of an earlier one. */
export const dayToOpen = (month: string) => (today().startsWith(month) ? today() : `${month}-01`);
