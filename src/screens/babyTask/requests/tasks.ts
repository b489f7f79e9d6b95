import type { MediaResource } from '#/components/media/mediaResource';
import { listOf, question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// Dates are "yyyy-MM-dd HH:mm:ss"; `createTime` and `lastTime` are shown as they come.

/** The part of a task that teachers fill in. */
type TaskContent = {
  title: string;
  /** Plain text, or HTML. */
  content: string;
  cover: string;
  /** The picture at the head of its page. */
  background: string;
  resource?: MediaResource[];
  startDate: string;
  endDate: string;
  /** How many days it takes, by its template. */
  taskCycle: number;
  /** How often each child has to check in. */
  needClockinNum: number;
  /** The ids of its classes, joined by ",". */
  deptIds: string;
  /** One of these classes. */
  deptId: Id;
  deptName: string;
  templateId: Id;
  templateCate: Id;
};

export type BabyTask = TaskContent & {
  id: Id;
  staffId: Id;
  teacherName: string;
  templateCateName: string;
  status: number;
  /** How often the parent's child has checked in, and whether today. */
  finishNum: number;
  todayIsClockin: boolean;
  isRead: boolean;
  /** Children with at least one check-in, with all of them, and without any. */
  clockinPeopleNum: number;
  clockinFinishNum: number;
  unClockinNum: number;
  /** 1: check-ins can be liked and commented, and the class is ranked. */
  type: number;
  /** 1 won, 0 not won; anything else: there is no prize. `awardUrl` is the prize's page. */
  isAward?: number;
  awardUrl?: string;
  createTime: string;
  lastTime?: string;
};

export const taskDetailApi = question(
  (params: { taskId: Id }) => ({ url: eduUrl`/v1/interaction/familyTask/info`, method: 'get', params }),
  ({ data }: { data: BabyTask }) => data,
);

/** `listType`: 1 in progress, 2 done, 3 ended. */
export const ParentList = question(
  (data: { listType: number; page: number; pageSize: number }) => ({
    url: eduUrl`/v1/interaction/familyTask/parent/list`,
    method: 'post',
    data,
  }),
  listOf<BabyTask>,
);

export type PublishedTask = {
  taskId: Id;
  title: string;
  cover: string;
  templateCateName: string;
  needClockinNum: number;
  startDate: string;
  endDate: string;
  deptName: string;
  /** How many children take part: the list sends `clockinPeopleNum`, the search `clockinNum`. */
  clockinPeopleNum?: number;
  clockinNum?: number;
};

/** `deptId` "0" means all classes. A search by `keyword` returns all results at once. */
export const TeacherPublishList = question(
  (data: { page: number; pageSize: number; deptId: Id } | { keyword: string }) => ({
    url: eduUrl`/v1/interaction/familyTask/teacher/list`,
    method: 'post',
    data,
  }),
  listOf<PublishedTask>,
);

export type BabyTaskForm = TaskContent & { status: 1; resource: MediaResource[] };

export const createTaskApi = (data: BabyTaskForm) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/publish`, method: 'post', data });

export const updateTaskApi = (data: BabyTaskForm & { id: Id }) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/update`, method: 'post', data });

export const deleteTask = (params: { taskId: Id }) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/delete`, method: 'get', params });

/** Withdraws a task that has not begun. */
export const deleteFamilyTask = (params: { taskId: Id }) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/cancel`, method: 'get', params });

/** Marks a task as read. Idempotent, therefore a `question`. */
export const taskHasRead = question(
  (params: { taskId: Id }) => ({ url: eduUrl`/v1/interaction/familyTask/read`, method: 'get', params }),
  () => true,
);

/** A child's place in its class, and the class's ranking. */
export type ClockinRank = {
  avatar: string;
  studentName: string;
  studentRank: number;
  clockinTimes: number;
  /** How many more check-ins the child on the place above has. */
  gap: number;
  deptRank?: { studentRank: number; studentName: string; clockinTimes: number }[];
};

export const familyTaskRank = question(
  (params: { taskId: Id }) => ({ url: eduUrl`/v1/interaction/familyTask/clockin/rank`, method: 'get', params }),
  ({ rankData }: { rankData: ClockinRank }) => rankData,
);

export type ClockinStatRow = {
  id: Id;
  studentId: Id;
  studentAvatar: string;
  studentName: string;
  finishNum: number;
  needClockinNum: number;
  isRead: boolean;
  clockinTime: string;
  isRemind: boolean;
};

/** `listType`: 1 who checked in on that day, 2 who did not, 3 who has made all check-ins. */
export const ClockinStat = question(
  (params: { listType: number; taskId: Id; day: string }) => ({
    url: eduUrl`/v1/interaction/familyTask/clockin/stat`,
    method: 'get',
    params,
  }),
  listOf<ClockinStatRow>,
);

// No screen calls these yet.

export const ClockinRemind = (data: object) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/clockin/remind`, method: 'post', data });

export const taskinfoShare = question(
  (params: object) => ({ url: eduUrl`/v1/interaction/familyTask/info/share`, method: 'get', params }),
  rawBody,
);

export const deleteResource = (params: object) =>
  requestClient({ url: eduUrl`/v1/interaction/familyTask/delete_resource`, method: 'get', params });
