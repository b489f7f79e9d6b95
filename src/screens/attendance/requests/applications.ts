import { listOf, type Page, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { Role } from './types';

/** One application of the inbox. A leave has a type and times, a fill-card the punch and a reason. */
export type ApplicationRow = {
  id: Id;
  /** Set for a copy that was sent to the user; `setMeRead` takes it. */
  copyId: Id;
  /** 1 leave, 2 fill-card. */
  listType: number;
  /** The codes of `LeaveDetail` for a leave, of `FillCardDetail` for a fill-card: "refused" and "withdrawn" are swapped. */
  status: number;
  /** 0: a copy not opened yet. */
  isRead: number;
  studentAvatar: string;
  applyName: string;
  applyGradeName: string;
  applyClassName: string;
  createTime: string;
  applyDate?: string;
  applyTime?: string;
  reason?: string;
  /** A code of `leaveTypeFilter`. */
  leaveType?: number;
  startTime?: string;
  endTime?: string;
};

/** `applyDate` is a month or "" for all, `approvalType` 0 for both kinds, else as `listType`. */
type Filter = { applyDate: string; approvalType: number };

/** `navType`: 1 to do, 2 done, 3 started by the user, 4 copied to the user. `roleType` tells whose applications. */
export type InboxFilter = Filter & {
  keyword: string;
  navType: number;
  applyClass: Id[];
  userIds: Id[];
  roleType: Role;
};

/** The applications that concern a member of staff, or a parent's own. */
export const approvalList = question(
  (...[kind, filter]: ['approvalList', InboxFilter & Page] | ['myApply', Filter & Page]) => ({
    url: eduUrl`/v1/affairs/attendance/correction/${kind}`,
    ...(kind === 'myApply' ? { method: 'get', params: filter } : { method: 'post', data: filter }),
  }),
  listOf<ApplicationRow>,
);

type Backlog = { data?: { backLogNum?: number } };

/** How many of the filtered applications wait for the user. */
export const approvalTabNum = question(
  (filter: Omit<InboxFilter, 'navType'>) => ({
    url: eduUrl`/v1/affairs/attendance/correction/backlogNum`,
    method: 'post',
    data: { ...filter, navType: 1 },
  }),
  ({ data }: Backlog) => data?.backLogNum ?? 0,
);

/** How many applications wait for the user in all. */
export const getCountBackLogNum = question(
  () => ({ url: eduUrl`/v1/affairs/attendance/correction/countBackLogNum`, method: 'get' }),
  ({ data }: Backlog) => data?.backLogNum ?? 0,
);

/** Marks a copy as read. Idempotent, therefore a `question`. */
export const setMeRead = question(
  (params: { copyId: Id }) => ({ url: eduUrl`/v1/affairs/attendance/correction/copyMeRead`, method: 'get', params }),
  () => true,
);
