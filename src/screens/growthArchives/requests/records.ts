import type { MediaResource } from '#/components/media/mediaResource';
import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type ArchiveRecord = {
  title: string;
  /** Plain text; JSON for the pages with the child's profile, the family, and the words to the child. */
  content: string;
  createTime: string;
  type: number;
  directoryId: Id;
  sourceId?: Id;
  archivesMedia?: MediaResource[];
};

type RecordKey = { archivesId: Id; recordId: Id };

export const recordDetailApi = question(
  (params: RecordKey) => ({
    url: eduUrl`/v1/archives/growthRecord/recordInfo`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ recordInfo }: { recordInfo: ArchiveRecord }) => recordInfo,
);

export type RecordForm = {
  archivesId: Id;
  directoryId: Id;
  /** 2 for a record made from the class moment `sourceId`, otherwise 1. */
  source: 1 | 2;
  sourceId: string;
  sourceCreateTime: string;
  title: string;
  content: string;
  archivesMedia: MediaResource[];
};

export const addRecordApi = (data: RecordForm) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/recordAdd`, method: 'post', data, isForAnyChild: true });

/** The editors of the album's fixed pages send only the content. */
export const updateRecordApi = (
  data: RecordKey & (RecordForm | Pick<RecordForm, 'archivesId' | 'content' | 'archivesMedia'>),
) => requestClient({ url: eduUrl`/v1/archives/growthRecord/recordEdit`, method: 'patch', data, isForAnyChild: true });

export const deleteRecordApi = (params: RecordKey) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/recordDel`, method: 'delete', params, isForAnyChild: true });
