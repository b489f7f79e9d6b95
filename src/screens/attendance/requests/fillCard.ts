import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { Role } from './types';

/** `signDate` is "YYYY-MM-DD", `signTime` "HH:mm", `weekday` 0 on Sundays. */
export type MissedPunch = { recordId: Id; signDate: string; signTime: string; weekday: number; timeSlotNum: number };

/** The user's missed punches. */
export const getFillCardTime = question(
  () => ({
    url: eduUrl`/v1/affairs/attendance/correction/missList`,
    method: 'get',
    params: { page: 1, pageSize: 50 },
  }),
  listOf<MissedPunch>,
);

type FillCardRequest = {
  signDate: string;
  signTime: string;
  timeSlotNum: number;
  reason: string;
  imgUrl: string;
  auditUser: Id;
  applicantUser: Id;
  applicantUserRole: Role;
};

export const applyFillCard = (data: FillCardRequest) =>
  requestClient({ url: eduUrl`/v1/affairs/attendance/correction/apply`, method: 'post', data });

export type FillCardDetail = {
  id: Id;
  /** 0 pending, 1 approved, 2 withdrawn, 3 rejected, 4 expired. */
  status: number;
  name: string;
  applicantUserId: Id;
  applicantUserAvatar: string;
  classList: { gradeName: string; className: string }[] | null;
  createTime: string;
  createUserId: Id;
  createUserName: string;
  signDate: string;
  weekday: number;
  signTime: string;
  reason: string;
  rejectReason: string;
  imgUrl: string;
  /** How many fill-cards the applicant has asked for this month. */
  monthCount: number;
  auditUserId: Id;
  auditUserName: string;
  auditUserAvatar: string;
  auditTime: string;
  revokeUserId: Id;
  revokeUserName: string;
  revokeUserAvatar: string;
  revokeTime: string;
};

export const detailFillCard = question(
  (params: { id: Id }) => ({ url: eduUrl`/v1/affairs/attendance/correction/detail`, method: 'get', params }),
  ({ data }: { data: FillCardDetail }) => data,
);

/** `status`: 1 agree, 3 reject. */
export const approvalFillCard = (data: { id: Id; status: 1 | 3; rejectReason: string | null }) =>
  requestClient({ url: eduUrl`/v1/affairs/attendance/correction/approval`, method: 'post', data });

/** Withdraws one's own pending application. */
export const undoFillCard = (data: { id: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/attendance/correction/undo`, method: 'put', data });
