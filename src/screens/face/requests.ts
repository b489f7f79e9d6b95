import { nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** `percent` is 0 to 100. */
export type EnrolCounts = { percent: number; totalCount: number; unenrolledCount: number };

type FaceEnrolStats = {
  studentStats: EnrolCounts;
  staffStats: EnrolCounts;
  /** The signed-in member of staff has a face on file. */
  isSelfEnrolled: boolean;
};

export const getFaceStatistics = question(
  () => ({ url: eduUrl`/v1/contact/faces/stats`, method: 'get' }),
  nonEmpty<FaceEnrolStats>,
);

/** `faceUrl` is empty for a person without a face. */
export type FaceListItem = { id: Id; name: string; faceUrl: string };

/** `type` 2: the children of the class `schDeptId`; 1: the staff. */
export const getFaceList = question(
  (params: { type: 2; schDeptId: Id } | { type: 1 }) => ({ url: eduUrl`/v1/contact/faces`, method: 'get', params }),
  ({ enrolledList, unenrolledList }: { enrolledList?: FaceListItem[]; unenrolledList?: FaceListItem[] }) => ({
    enrolledList: enrolledList ?? [],
    unenrolledList: unenrolledList ?? [],
  }),
);

/** One face of a child's family, or a member of staff's own. */
export type FaceSlot = {
  /** null if no face is stored; then `faceUrl` is empty, too. */
  id: Id | null;
  faceUrl: string;
  /** 0 waiting for the terminal, 1 registered, 2 failed. */
  status: number;
  /** Whose face it is, in words: "爸爸", "其他2". */
  name: string;
  isStudentSelf: boolean;
};

/**
 * Without `studentId`, the user's own face comes first. `isNeedBindCard` 1: the child must have a card before a face is added.
 */
export const getFaceDetail = question(
  (params: { studentId?: Id }) => ({ url: eduUrl`/v1/contact/faces/info`, method: 'get', params }),
  ({ isNeedBindCard, faceList }: { isNeedBindCard?: number; faceList?: FaceSlot[] }) => ({
    isNeedBindCard,
    faceList: faceList ?? [],
  }),
);

/** Counts the faces on an uploaded photo. With 0, which can also be a text, the photo can't be used. */
export const faceDetect = question(
  (data: { image_url: string }) => ({
    url: eduUrl`/v1/archives/hwFrs/detectFace`,
    method: 'post',
    data,
    isForAnyChild: true,
  }),
  (found: { faceNum?: number | string }) => found,
);

/** Without `studentId`, it is the face of the signed-in member of staff. `relation` is the slot's `name`. */
export const faceUpload = (data: { faceUrl: string; studentId?: Id; relation?: string; isStudentSelf?: boolean }) =>
  requestClient({ url: eduUrl`/v1/contact/faces`, method: 'post', data });

export const updateFaceUpload = (data: { faceId: Id; faceUrl: string; relation?: string }) =>
  requestClient({ url: eduUrl`/v1/contact/faces/${data.faceId}`, method: 'put', data, isForAnyChild: true });

export const delFace = (params: { faceId: Id; studentId: Id; relation: string; isStudentSelf: boolean }) =>
  requestClient({ url: eduUrl`/v1/contact/faces`, method: 'delete', params });
