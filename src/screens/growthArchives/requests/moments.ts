import type { MediaResource } from '#/components/media/mediaResource';
import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A class moment that can be added to archives. */
export type ArchiveActivity = {
  /** The next page of a list is requested with the last row's `actionId`. */
  actionId: Id;
  /** The archive's theme that it belongs to. */
  directoryId?: Id | null;
  title: string | null;
  textContent: string;
  /** Shown as the platform sends it. */
  createTime: string;
  publisherName: string;
  publisherAvatar: string;
  /** 1: it is in the archive already. */
  hasImport?: number;
  actionMedia?: ArchiveActivityMedia[] | null;
};

type ArchiveActivityMedia = {
  /** 1 picture, 2 film, 3 recording. */
  type: number;
  url: string;
  cover?: string;
  size?: number;
  /** 1: a picture that shows the archive's child. */
  recommend?: number;
};

type MomentFilter = {
  /** The class, or the school. */
  deptId: Id;
  archivesId: Id;
  keyWords: string;
  releaseUserId: Id;
  /** Labels, joined by ",". */
  labelId: string;
  /** The `actionId` of the last row so far, "0" for the first page. */
  lastId: Id;
  /** 1: moments that are recommended for the archive's child, 0: all moments. */
  listType: 0 | 1;
};

export const activityListApi = question(
  (params: MomentFilter) => ({
    url: eduUrl`/v1/archives/actions/actionsList`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ actionsInfo }: { actionsInfo?: ArchiveActivity[] }) => actionsInfo ?? [],
);

export const activityDetailApi = question(
  (params: { actionId: Id; archivesId: Id }) => ({
    url: eduUrl`/v1/archives/actions/actionsInfo`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ actionsInfo }: { actionsInfo: ArchiveActivity }) => actionsInfo,
);

/** The pictures of a moment that a child's archive holds. */
export const archivesDetailImg = question(
  (params: { page: number; limit: number; studentId: Id; actionId: Id }) => ({
    url: eduUrl`/v1/archives/actions/actionsPutGrowthRecordImages`,
    method: 'get',
    params,
  }),
  listOf<{ url: string }>,
);

/** The staff who may have published a class's moments. */
export const getStaffList = question(
  (params: { deptId: Id }) => ({ url: eduUrl`/v1/archives/actions/staffList`, method: 'get', params }),
  ({ staffInfo }: { staffInfo?: { staffId: Id; name: string }[] }) => staffInfo ?? [],
);

export type MomentMedia = { type: number; url: string | null; cover?: string; audioUrl?: string };

/** The files of a moment. */
export const activityDetail = question(
  (momentId: Id) => ({ url: eduUrl`/v1/moments/${momentId}`, method: 'get' }),
  ({ media }: { media?: MomentMedia[] }) => media ?? [],
);

/** The ids of the children whose archives hold a moment. */
export const studentListByActivity = question(
  (momentId: Id) => ({
    url: eduUrl`/v1/archives/actions/actionsHasPutStuList`,
    method: 'get',
    params: { momentId },
  }),
  ({ stuList }: { stuList?: Id[] }) => stuList ?? [],
);

export const batchAddActivityToStudent = (data: { actionId: Id; studentId: Id[]; archivesMedia: MediaResource[] }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/recordBatchAdd`, method: 'post', data });

/** The children of a class; `imagesNum` counts the moment's pictures in their archive. */
export type ImportedClass = {
  deptName: string;
  studentList?: { studentId: Id; name: string; avatar: string; imagesNum: number }[] | null;
};

/** Which archives hold a moment, and which don't. */
type MomentImportStats = {
  notPutNum: number;
  notPutList?: ImportedClass[];
  alreadyPutNum: number;
  alreadyPutList?: ImportedClass[];
};

export const getGrowthRecordInfo = question(
  (params: { actionId: Id }) => ({
    url: eduUrl`/v1/archives/actions/actionsPutGrowthRecordInfo`,
    method: 'get',
    params,
  }),
  ({ data }: { data: MomentImportStats }) => data,
);
