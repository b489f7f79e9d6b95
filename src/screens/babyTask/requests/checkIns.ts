import type { MediaResource } from '#/components/media/mediaResource';
import { question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type ClockinRecord = {
  clockinId: Id;
  studentName: string;
  /** The avatar and the relation of the person who checked in. */
  avatar: string;
  relation: Id;
  /** 1: the user's own check-in, which they can edit. */
  isMyClockin: number;
  /** Its number among the child's check-ins to the task. */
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

/** `taskId` for a new check-in, `clockinId` to change one. */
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
  /** 3: a relative, shown by the child's name and the relation; others are shown by `userName`. */
  userRole: number;
  studentName: string;
  relation: Id;
  userName: string;
  createTime: string;
  content: string;
  /** The person whom a reply answers, in the same way. */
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
  rawBody,
);

export const clockinShare = question(
  (params: object) => ({ url: eduUrl`/v1/interaction/familyTask/clockin/share`, method: 'get', params }),
  rawBody,
);
