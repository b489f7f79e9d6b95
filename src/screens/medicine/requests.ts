import { listOf, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// What parents send for a registration is `isForAnyChild`: its id says for which child it is, even if the host has switched to
// another child.

/** Who has created a registration: the other side has to agree to it. */
export const creatorRoles = { staff: 1, parent: 3 } as const;

/** All times are Unix seconds; pictures are URLs. */
export type DoseRecord = { doseTime: number; imageList: string[]; remark: string };

/** `relation` and `remark` together form a sentence: who, in relation to the child, has done what. */
export type DoseLog = { operatorName: string; createTime: number; relation: string; remark: string };

export type DoseRegistration = {
  id: Id;
  doseTime: number;
  /** The medicine, how it is taken, and how much of it. */
  describe: string;
  imageList: string[];
  /** A note to the other side. */
  remark: string;
  /** Why it was recalled or refused. */
  reason: string;
  /** A code of `doseStatus`. */
  status: number;
  signUrl: string;
  student: { id: Id; name: string; avatar: string };
  /** The record of the dose, once it was given. */
  record: DoseRecord | null;
  /** One of `creatorRoles`. */
  userRole: number;
  logs: DoseLog[];
};

export type DoseListItem = {
  id: Id;
  status: number;
  /** One of `creatorRoles`; some answers send it as a string. */
  userRole: number | string;
  doseTime: number;
  name: string;
  avatar: string;
  /** The child's class. */
  deptName: string;
  /** The applicant's relation to the child, in words. */
  relation: string;
  instruction: string;
};

/** The registrations for the child for whom the page was opened. */
export const getMedicineListApi = question(
  (params: { page: number; perPage: number; beginYear?: number }) => ({
    url: eduUrl`/v1/affairs/dose/list/parent`,
    method: 'get',
    params,
  }),
  listOf<DoseListItem>,
);

/** `classIds` are joined by ",". */
type StaffFilter = { status: number; classIds?: string; studentName?: string };
/** The lists for handling several registrations at once use other names for the same parameters. */
type StaffPage = { page: number; perPage: number } | { pageNumber: number; pageSize: number };

export const getMedicineListTypeApi = question(
  (params: StaffFilter & StaffPage) => ({ url: eduUrl`/v1/affairs/dose/list/teacher`, method: 'get', params }),
  listOf<DoseListItem>,
);

/** The number of registrations in each status. */
export const getStateCountApi = question(
  (params: { studentName: string; classIds: string }) => ({
    url: eduUrl`/v1/affairs/dose/count`,
    method: 'get',
    params,
  }),
  listOf<{ status: number; count: number }>,
);

/** What the form sends; with `signUrl` if a parent sends it. */
type DoseForm = Pick<DoseRegistration, 'doseTime' | 'describe' | 'imageList' | 'remark'> & {
  studentId: Id;
  studentName: string;
  signUrl?: string;
};

export const createMedicineApi = (data: DoseForm) =>
  requestClient({ url: eduUrl`/v1/affairs/dose/register`, method: 'post', data });

export const updateMedicineApi = (data: DoseForm & { registrationId: Id }) =>
  requestClient({
    url: eduUrl`/v1/affairs/dose/${data.registrationId}`,
    method: 'put',
    data,
    isForAnyChild: true,
  });

/** The child's latest registration, if there is one. */
export const latestMedicineApi = question(
  (params: { studentId: Id }) => ({ url: eduUrl`/v1/affairs/dose/last`, method: 'get', params }),
  (last?: DoseRegistration) => ({ last: last?.id ? last : undefined }),
);

export const medicineDetailApi = question(
  (params: { registrationId: Id }) => ({
    url: eduUrl`/v1/affairs/dose/${params.registrationId}`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  nonEmpty<DoseRegistration>,
);

/** `status`: 1 accepts, 2 refuses. */
const audit = <Remark>(data: { registrationIds: readonly Id[]; status: 1 | 2; remark: Remark; signUrl?: string }) =>
  requestClient({ url: eduUrl`/v1/affairs/dose/audit`, method: 'post', data, isForAnyChild: true });

/** Decides on one registration; `remark` is the reason for a refusal. A parent who accepts must have signed. */
export const approveMedicineApi = audit<string>;

/** Decides on several registrations. */
export const reviewMedicineApi = audit<string | null>;

/** `remark` says why. */
export const recallMedicineApi = (data: { registrationId: Id; remark: string }) =>
  requestClient({
    url: eduUrl`/v1/affairs/dose/${data.registrationId}`,
    method: 'patch',
    data,
    isForAnyChild: true,
  });

export const finishMedicineApi = (data: DoseRecord & { registrationIds: readonly Id[] }) =>
  requestClient({ url: eduUrl`/v1/affairs/dose/take`, method: 'post', data });

/** Although it is a GET, it isn't a `question`, which may be repeated: each request sends the parents a message. */
export const remindParentApi = (params: { registrationId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/dose/remind/${params.registrationId}`, method: 'get', params });

export const deleteMedicineApi = (registrationId: Id) =>
  requestClient({ url: eduUrl`/v1/affairs/dose/${registrationId}`, method: 'delete' });
