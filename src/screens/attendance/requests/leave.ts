import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { Role } from './types';

/** `attach` are the symptoms to choose from. */
export type LeaveType = { id: Id; title: string; attach?: { id: Id; title: string }[] };

export const leaveApplyType = question(
  (params: { roleId: Role }) => ({ url: eduUrl`/v1/affairs/attendance/leave/type`, method: 'get', params }),
  listOf<LeaveType>,
);

/** When a leave of that day begins and ends by default, "HH:mm"; not every day has such times. */
export const getLeaveDefaultTime = question(
  (params: { date: string }) => ({ url: eduUrl`/v1/affairs/attendance/leave/range`, method: 'get', params }),
  ({ startTime, endTime }: { startTime?: string; endTime?: string }) => ({ startTime, endTime }),
);

/** How many minutes of working time a leave takes. The times are "YYYY-MM-DD HH:mm". */
export const leaveApplyMins = question(
  (params: { startTime: string; endTime: string }) => ({
    url: eduUrl`/v1/affairs/attendance/leave/mins`,
    method: 'get',
    params,
  }),
  ({ data }: { data?: { minutes?: number } }) => data?.minutes ?? 0,
);

/** The times are "YYYY-MM-DD HH:mm:ss"; `diseaseType` is a symptom, 0 for none. */
type LeaveRequest = {
  type: Id;
  startTime: string;
  endTime: string;
  reason: string;
  /** The address of a picture. */
  reasonFile?: string;
  diseaseType: Id;
};

/** The user's own leave; for a parent it is the child's. */
type OwnLeave = LeaveRequest & { leaveMins: number; auditId: Id };
/** A leave that staff enter for children. */
type ChildrensLeave = LeaveRequest & { leaveRole: 2; leaveUser: Id[] };

/** Returns the children who already had a leave at that time: they got no new one. */
export function leaveApply(data: OwnLeave, kind: 'apply'): Promise<{ data?: { name: string }[] }>;
export function leaveApply(data: ChildrensLeave, kind: 'batch/apply'): Promise<{ data?: { name: string }[] }>;
export function leaveApply(data: LeaveRequest, kind: 'apply' | 'batch/apply') {
  const url =
    kind === 'apply' ? eduUrl`/v1/affairs/attendance/leave/apply` : eduUrl`/v1/affairs/attendance/leave/batch/apply`;
  return requestClient<{ data?: { name: string }[] }>({ url, method: 'post', data });
}

export type LeaveDetail = {
  id: Id;
  /** 0 pending, 1 approved, 2 rejected, 3 withdrawn, 4 cancelled after it had been approved. */
  status: number;
  /** A code of `leaveTypeFilter`. */
  type: number;
  startTime: string;
  endTime: string;
  leaveMins: number;
  reason: string;
  diseaseType: string | number;
  reasonFile: string;
  rejectReason: string;
  createTime: string;
  /** Whose leave it is. */
  leaveName: string;
  leaveAvatar: string;
  deptName: string;
  className: string;
  /** Who applied. */
  applyId: Id;
  applyName: string;
  applyAvatar: string;
  /** Who decides. */
  auditId: Id;
  auditName: string;
  auditAvatar: string;
  auditTime: string;
};

export const leaveDetail = question(
  (params: { leaveId: Id }) => ({ url: eduUrl`/v1/affairs/attendance/leave/detail`, method: 'get', params }),
  ({ data }: { data: LeaveDetail }) => data,
);

/** `status`: 1 agree, 2 reject. */
export const leaveApproval = (data: { id: Id; status: 1 | 2; rejectReason: string | null }) =>
  requestClient({ url: eduUrl`/v1/affairs/attendance/leave/approval`, method: 'put', data });

/** Withdraws a pending leave, or cancels an approved one. */
export const undoLeaveApply = (data: { id: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/attendance/leave/undo`, method: 'put', data });

/** The teachers of the signed-in parent. */
export const getUserRelationInfo = question(
  () => ({
    url: eduUrl`/v1/contact/institution/user/relation`,
    method: 'get',
  }),
  ({ data }: { data?: { relationTeacher?: { id: Id; name: string }[] } }) => data?.relationTeacher ?? [],
);
