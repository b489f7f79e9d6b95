import { question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { settings } from '#/settings';

/** Dates are texts, as the platform writes them. */
export type Semester = { semesterId: Id; semesterName: string; startDate: string; endDate: string };

/** A class in one semester. Most settings apply only to the albums of one class in one semester. */
export type ClassKey = { semesterId: Id; deptId: Id };

export const semesterList = question(
  () => ({ url: eduUrl`/v1/archives/growthRecord/semesterList`, method: 'get' }),
  ({ semester }: { semester?: Semester[] }) => semester ?? [],
);

/** `allReachNum` and `reachNum` count the archives that are long enough to be bound. */
type SchoolSummary = {
  allReachNum: number;
  schDeptSummaryInfo?: { schDeptId: Id; name: string; reachNum: number }[];
};

/** How many archives of the user's classes can be bound. */
export const schDeptArchivesSummary = question(
  (params: { semesterId: Id }) => ({
    url: eduUrl`/v1/archives/growthRecord/schDeptArchivesSummary`,
    method: 'get',
    params,
  }),
  ({ schSummary }: { schSummary: SchoolSummary }) => schSummary,
);

export type StudentArchive = {
  archivesId: Id;
  studentName: string;
  avatar: string;
  /** 2: a printed album has been ordered. */
  status: number;
  totalPage: number;
  /** The records of staff, and of parents. */
  staffNum: number;
  parentNum: number;
};

type ClassSummary = {
  parentRecordNumAvg: number;
  cover: string;
  /** How many pages an archive needs to be bound. */
  lowestPage: number;
  studentArchives?: StudentArchive[];
};

export const studentArchivesList = question(
  (params: { semesterId: Id; schDeptId: Id }) => ({
    url: eduUrl`/v1/archives/growthRecord/studentArchivesList`,
    method: 'get',
    params,
  }),
  ({ studentSummary }: { studentSummary: ClassSummary }) => studentSummary,
);

export type OwnArchive = {
  id: Id;
  name: string;
  cover: string;
  totalPage: number;
  /** 1: of the current semester. */
  isCurrent: number;
  /** 0: the page is still empty. */
  familyInfoStatus: number;
  parentsRemarksStatus: number;
};

/** The archives of the parent's child. */
export const archivesList = question(
  () => ({ url: eduUrl`/v1/archives/growthRecord/archivesList`, method: 'get' }),
  (answer: { archivesList?: OwnArchive[] }) => answer.archivesList ?? [],
);

/** 1 while the platform lays out the archive, 2 when it has finished, 0 if it reports neither. */
export const archiveStatus = question(
  (params: { archivesId: Id }) => ({
    url: eduUrl`/v1/archives/growthRecord/archiveTypesettingStatus`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ data }: { data?: number | null }) => data ?? 0,
);

/** Starts to make a PDF. Returns its URL once it is finished, and "" until then. Idempotent. */
export const archivesExportApi = question(
  (params: { archivesId: Id }) => ({ url: eduUrl`/v1/archives/growthRecord/archiveExport`, method: 'get', params }),
  ({ data }: { data?: { url?: string } | null }) => data?.url ?? '',
);

/** `mid` names the export, if there is one; `status`: 1 finished, 2 failed, 3 running. */
export const archivesExportStatusApi = question(
  (params: { archivesId: Id }) => ({
    url: eduUrl`/v1/archives/growthRecord/archiveExportStatus`,
    method: 'get',
    params,
  }),
  ({ data }: { data?: { mid?: Id; status?: number } }) => data ?? {},
);

/** Exports many archives at once, by a separate service. If the response is empty, the service hasn't accepted the job. */
export const batchExportPdf = (data: { archivesIds: Id[] }) =>
  requestClient({ url: `${settings.batchExportUrl}/api/batchExportPdf`, method: 'post', data });

// No screen calls these yet.

export const archivesDetailApi = question(
  (params: object) => ({ url: eduUrl`/v1/archives/growthRecord/archivesInfo`, method: 'get', params }),
  rawBody,
);

export const growthRecordSchDeptList = question(
  () => ({ url: eduUrl`/v1/archives/growthRecord/schDeptList`, method: 'get' }),
  rawBody,
);

export const specification = question(
  () => ({ url: eduUrl`/v1/archives/growthRecord/specification`, method: 'get' }),
  rawBody,
);

export const calculateCost = question(
  (data: object) => ({ url: eduUrl`/v1/archives/growthRecord/calculateCost`, method: 'post', data }),
  rawBody,
);

export const printCheckApi = question(
  (params: object) => ({ url: eduUrl`/v1/archives/growthRecord/ArchivesPrint`, method: 'get', params }),
  rawBody,
);

export const getUserInfoApi = question(() => ({ url: eduUrl`/api/user/userInfo`, method: 'get' }), rawBody);
