import { listOf, type Page, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { AttendanceRecord, Role } from './types';

/** The punches of a day. Empty `classIds` or `userIds` mean all of them. */
export const recordList = question(
  (data: Page & { keyword: string; roleType: Role; classIds: Id[]; userIds: Id[]; date: string }) => ({
    url: eduUrl`/v1/affairs/attendance/record/flow`,
    method: 'post',
    data,
  }),
  listOf<AttendanceRecord>,
);

/** A leave that touches a day; `leaveType` is a code of `leaveTypeFilter`, the times are "YYYY-MM-DD HH:mm:ss". */
export type LeaveEntry = { leaveType: number; startTime: string; endTime: string };

/** One person's punches and leaves of a day. */
export const personalCheckinList = question(
  (params: { date: string; userId: Id; userRole: Role }) => ({
    url: eduUrl`/v1/affairs/attendance/record/myCheckin`,
    method: 'get',
    params,
  }),
  ({ data }: { data?: { classes?: AttendanceRecord[]; leave?: LeaveEntry[] } }) => ({
    classes: data?.classes ?? [],
    leave: data?.leave ?? [],
  }),
);

/** The times of one person's shifts on that day. */
export const getPersonalWorkTime = question(
  (params: { date: string; userId: Id; userRole: Role }) => ({
    url: eduUrl`/v1/affairs/attendance/record/workTime`,
    method: 'get',
    params,
  }),
  listOf<string>,
);

export type CalendarDay = {
  day: number;
  /** The day's first and last punch. */
  startTime: string;
  endTime: string;
  /** 1: a working day. */
  isWork: number;
  /** 2: absent. */
  status: number;
};

/** `attendCount` and `absenteeismCount` count days, the others count how often something happened. */
export type MonthCounts = {
  attendCount?: number;
  absenteeismCount?: number;
  leaveCount?: number;
  beLateCount?: number;
  leaveEarlyCount?: number;
  missCount?: number;
};

/** One person's calendar and counts for a month. */
export const getAttendanceCalendar = question(
  (params: { month: string; statisUser: Id; statisRole: Role }) => ({
    url: eduUrl`/v1/affairs/attendance/statistic/calendar`,
    method: 'get',
    params,
  }),
  ({ data }: { data?: { calendar?: CalendarDay[]; attendCount?: MonthCounts[] } }) => ({
    calendar: data?.calendar ?? [],
    counts: data?.attendCount?.[0] ?? {},
  }),
);

export type InOutClass = {
  classId: Id;
  className: string;
  count: number;
  emphasize: boolean;
  userList: { id: Id; name: string; avatar: string }[];
};

/** The children who came and left between two times of a day, "HH:mm", by class. */
export const getInOutRecord = question(
  (params: { date: string; start_time: string; end_time: string }) => ({
    url: eduUrl`/api/attendance/record/inOut`,
    method: 'get',
    params,
  }),
  ({ data }: { data?: { inList?: InOutClass[]; outList?: InOutClass[] } }) => ({
    inList: withChildren(data?.inList),
    outList: withChildren(data?.outList),
  }),
);

/** If nobody of a class came or left, the platform may leave out its list and its count. */
const withChildren = (classes?: InOutClass[]) =>
  (classes ?? []).map((one) => ({ ...one, count: one.count ?? 0, userList: one.userList ?? [] }));
