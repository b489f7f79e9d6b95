import type { MediaResource } from '#/components/media/mediaResource';
import { asItComes, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type ClockinRecord = {
  clockinId: Id;
  studentName: string;
  /** Of the one who wrote it, as is `relation`. */
  avatar: string;
  relation: Id;
  /** 1: the user's own, who may change it. */
  isMyClockin: number;
  /** It is this one of `needClockinNum`. */
  clockinTimes: number;
  needClockinNum: number;
  content: string;
  clockinResource?: MediaResource[];
  createTime: string;
  commentNum: number;
  likeNum: number;
  /** 1: the user likes it. */
  isLike: number;
};

/** `type`: 1 all check-ins of a task, 2 the user's own. */
export const submitListApi = question(
  ({ page, pageSize, taskId, type }: { page: number; pageSize: number; taskId: Id; type: 1 | 2 }) => ({
    url: eduUrl`/v1/interaction/familyTask/clockin/list`,
    method: 'get',
    params: { page, pageSize, taskId, type },
  }),
  ({ data }: { data?: { clockinList?: ClockinRecord[] } }) => data?.clockinList ?? [],
);

export const submitDetailApi = question(
  (params: { clockinId: Id }) => ({ url: eduUrl`/v1/interaction/familyTask/clockin/info`, method: 'get', params }),
  ({ data }: { data: ClockinRecord }) => data,
);

/** A new check-in names the task, a changed one itself. */
export type ClockinSubmission = ({ taskId: Id } | { clockinId: Id }) & {
  content: string;
  clockinResource: MediaResource[];
};

export const createSubmitApi = (data: ClockinSubmission) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/clockin`, method: 'post', data });

/** `status`: 1 like, 2 take it back. */
export const likeApi = (params: { clockinId: Id; status: 1 | 2 }) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/like`, method: 'get', params });

export type ClockinComment = {
  id: Id;
  avatar: string;
  /** 3: one of a family, called by the child's name and the relation; others by their own. */
  userRole: number;
  studentName: string;
  relation: Id;
  userName: string;
  createTime: string;
  content: string;
  /** Whom a reply answers, likewise. */
  replayUserName?: string;
  replayUserRole?: number;
  replayStudentName?: string;
  replayRelation?: Id;
};

export const commentListApi = question(
  (params: { clockinId: Id; page: number; pageSize: number }) => ({
    url: eduUrl`/v1/interaction/familyTask/comment/list`,
    method: 'get',
    params,
  }),
  ({ data }: { data?: { commentList?: ClockinComment[] } }) => data?.commentList ?? [],
);

/** `replayId`: the comment that is answered, 0 for none. */
export const commentApi = (data: { replayId: Id; content: string; clockinId: Id }) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/comment`, method: 'post', data });

export const deleteCommentApi = (data: { commentId: Id; clockinId: Id }) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/comment/del`, method: 'post', data });

// No screen calls these yet.

export const clockinListShare = question(
  (params: object) => ({ url: eduUrl`/v1/interaction/familyTask/clockin/list/share`, method: 'get', params }),
  asItComes,
);

export const clockinShare = question(
  (params: object) => ({ url: eduUrl`/v1/interaction/familyTask/clockin/share`, method: 'get', params }),
  asItComes,
);
