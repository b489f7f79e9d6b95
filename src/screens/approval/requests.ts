import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// What waits for a review: who asks to join, class moments and their comments.

/** `typeId`: '1' approval processes, '2' notices, '5' join applications, '6' moments, '7' their comments. */
export type ReviewType = { typeId: Id; typeName: string; count: number };

export const approvalType = question(
  () => ({ url: eduUrl`/v1/affairs/audit/type`, method: 'get' }),
  listOf<ReviewType>,
);

export type ReviewItem = {
  bizId: Id;
  title: string;
  /** Unix seconds. */
  time: number;
  /** 3: rejected, for the reason in `remark`. */
  status: number;
  remark: string;
  /** JSON; its fields depend on the type of review. */
  abstract: string;
};

export const approvalList = question(
  (params: { page: number; perPage: number; typeId: number }) => ({
    url: eduUrl`/v1/affairs/audit/list`,
    method: 'get',
    params,
  }),
  listOf<ReviewItem>,
);

/** Decides on join applications without correcting them: 1 admits, 2 rejects. */
export const approval = (data: { bizIds: Id[]; status: 1 | 2; remark: string }) =>
  requestClient({ url: eduUrl`/v1/contact/scan/audit`, method: 'post', data });

/** 1 passes, 2 rejects. */
export const momentApproval = (data: { momentId: Id[]; status: 1 | 2 }) =>
  requestClient({ url: eduUrl`/v1/moments/review`, method: 'put', data });

/** 1 passes, 2 rejects. */
export const momentCommentApproval = (data: { commentId: Id[]; status: 1 | 2 }) =>
  requestClient({ url: eduUrl`/v1/moment/comments/review`, method: 'put', data });
