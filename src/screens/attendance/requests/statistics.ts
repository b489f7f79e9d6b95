import { listOf, type Page, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { MonthCounts } from './records';
import type { Role } from './types';

// `date` is a day for statistics by day, otherwise a month.

export type SchoolCounts = {
  /** How many people are expected. */
  headCount?: number;
  attendance?: number;
  unAttendance?: number;
  leave?: number;
  beLated?: number;
  leaveEarly?: number;
  miss?: number;
};

/** The counts of all children of the school. */
export const getHomeStatistic = question(
  (params: { date: string; isDay: 0 | 1 }) => ({
    url: eduUrl`/v1/affairs/attendance/statistic/allStudentStat`,
    method: 'get',
    params,
  }),
  ({ data }: { data?: SchoolCounts }) => data ?? {},
);

/** `title` is the class's name. */
export type ClassCounts = MonthCounts & {
  classId: Id;
  title: string;
  gradeId: Id;
  gradeName: string;
  headCount?: number;
};

/** "peopleDay" by day, "peopleMonth" by month. Children come class by class, staff all in one row, without a class. */
export const getDayMonthStatistic = question(
  (
    kind: 'peopleDay' | 'peopleMonth',
    params: { date: string; statisRole: 1 } | ({ date: string; statisRole: 2 } & Page),
  ) => ({ url: eduUrl`/v1/affairs/attendance/statistic/${kind}`, method: 'get', params }),
  listOf<ClassCounts>,
);

/** A person's counts for a month. */
export type PersonCounts = { id: Id; name: string; avatar: string; count: Omit<SchoolCounts, 'headCount'> };

/** The counts for a month: of each child of a class, or of all classes without `classId`, or of each member of staff. */
export const getMonthAttendanceStat = question(
  (
    ...[kind, params]:
      | ['classStudentMonth', { month: string; classId?: Id; keyword?: string }]
      | ['staffStat', { isDay: 0; date: string; keyword?: string }]
  ) => ({ url: eduUrl`/v1/affairs/attendance/statistic/${kind}`, method: 'get', params }),
  listOf<PersonCounts>,
);

/** One kind of result in a person's month, such as "出勤" or "迟到". */
export type MonthSummary = {
  title: string;
  /** How many days, or how often. */
  value: number;
  /** Minutes; may be empty. */
  addValue: number | '';
  /** `week`: 1 Monday to 7 Sunday; `value`: minutes. */
  dayList: { day: string; week: number; value: number }[];
};

export const getMonthSummaryStat = question(
  (params: { month: string; statisUser: Id; statisRole: Role }) => ({
    url: eduUrl`/v1/affairs/attendance/statistic/myMonthStat`,
    method: 'get',
    params,
  }),
  listOf<MonthSummary>,
);
