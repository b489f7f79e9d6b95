import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type ActivityInfo = {
  periodName?: string;
  /** Until when users can join, as a text. */
  activityStartTime?: string;
  /** 1 while an activity runs. */
  isBegin?: number;
};

export const activityInfo = question(
  () => ({ url: eduUrl`/app/v1/point/activitys-detail`, method: 'get' }),
  (activity: ActivityInfo) => activity,
);

export type PointTask = {
  /** A `PointTaskType`, or a task that is done and reported in the host app. */
  taskId: string;
  title: string;
  desc: string;
  score: number;
  logo: string;
  btn: string;
  isFinish: number;
  /** How often it was done, and how often it can still be done. */
  numbUse: number;
  numbBalance: number;
};

/** The tasks of the day. */
export const getTasks = question(() => ({ url: eduUrl`/app/v1/point/tasks`, method: 'get' }), rows<PointTask>);

/** The tasks for newcomers, each done once. */
export const getOnceTasks = question(() => ({ url: eduUrl`/app/v1/point/tasks-once`, method: 'get' }), rows<PointTask>);

export const totalPoint = question(
  () => ({
    url: eduUrl`/app/v1/point/points`,
    method: 'get',
  }),
  ({ totalPointUser, totalPointStudent }: { totalPointUser?: number; totalPointStudent?: number }) => ({
    totalPointUser: totalPointUser ?? 0,
    totalPointStudent: totalPointStudent ?? 0,
  }),
);

export type PointRecord = { taskName: string; createTime: string; point: number };

/** `parentType`: a relation code, "" for the whole family. */
export const getRecords = question(
  (params: { month: string; parentType: Id }) => ({
    url: eduUrl`/app/v1/point/records`,
    method: 'get',
    params,
  }),
  ({ totalPointMonth, list }: { totalPointMonth?: number; list?: PointRecord[] }) => ({
    totalPointMonth: totalPointMonth ?? 0,
    list: list ?? [],
  }),
);

export type SignInDay = {
  score: number;
  isFinish: number;
  isToday: number;
  isFuture: number;
  isSignFlow: number;
  signNumb: number;
};

/** The days of the current week. */
export const weeklySignIn = question(() => ({ url: eduUrl`/app/v1/point/tasks-sign`, method: 'get' }), rows<SignInDay>);

/** Whether the user is reminded of signing in. */
export const getNotification = question(
  () => ({ url: eduUrl`/app/v1/point/signs-switch`, method: 'get' }),
  (setting: { isOpenSign: number }) => setting,
);

export const setNotification = (data: { isOpenSign: 0 | 1 }) =>
  requestClient({ url: eduUrl`/app/v1/point/signs-switch`, method: 'patch', data });

/** `isSelf` 1 marks the user's own row. */
export type WeekRankRow = PersonRankRow & { diffScore: number; isSelf: number };

export type PersonRankRow = { rank: number; name: string; avatar: string; totalScore: number };

export type ClassRankRow = { rank: number; className: string; totalScore: number };

/** 0 is this week, -1 the last. */
export const weekRank = question(
  (params: { week: 0 | -1 }) => ({ url: eduUrl`/app/v1/point/ranks-week`, method: 'get', params }),
  rows<WeekRankRow>,
);

export const classRank = question(
  (params: { month: string }) => ({ url: eduUrl`/app/v1/point/ranks-class`, method: 'get', params }),
  rows<ClassRankRow>,
);

export const studentRank = question(
  (params: { month: string; classId: Id }) => ({ url: eduUrl`/app/v1/point/ranks-student`, method: 'get', params }),
  rows<PersonRankRow>,
);

export const teacherRank = question(
  (params: { month: string }) => ({ url: eduUrl`/app/v1/point/ranks-teacher`, method: 'get', params }),
  rows<PersonRankRow>,
);

/** If there is no data, the answer may be something other than a list. */
function rows<Row>(answer: Row[]): Row[] {
  return Array.isArray(answer) ? answer : [];
}
