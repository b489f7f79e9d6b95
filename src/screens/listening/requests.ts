import type { ExportChoice } from '#/components/documents/ExportSheet';
import { exportedFile, exportRequest } from '#/screens/meet/requests/exports';
import type { MeetingMaterial } from '#/screens/meet/requests/meetings';
import type { TranscriptSegment } from '#/screens/meet/requests/transcript';
import { type CursorPage, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

type Person = { roleId: Id; roleName: string };

export type ListeningRecord = {
  listeningId: Id;
  /** See `statusInfos`. */
  status: number;
  /** Unix seconds. */
  startTime?: number;
  studentInfos?: Person[] | null;
  /** The teacher who owns the record; nobody else can change it. */
  staffInfo?: Person;
  /** The name of the children's class. */
  deptName?: string;
  /** The pictures; only the list has them here. */
  material?: MeetingMaterial[] | null;
};

/** `summaryContents`: the report. `todos`: how the child can be supported. */
export type ListeningDetail = {
  /** `studentInfo`: the names of all children of the talk. */
  listening: ListeningRecord & { studentInfo?: Pick<Person, 'roleName'> };
  materials?: MeetingMaterial[] | null;
  segments?: TranscriptSegment[] | null;
  summaryContents?: string;
  todos?: string;
  recording?: { fileUrl?: string };
};

/**
 * `type`: 1 talks with one child, 2 with several. `status`: 1 talks that haven't started, 2 finished talks. 0 stands for all.
 */
export type ListeningQuery = {
  /** A class. */
  deptId?: Id;
  /** Days, "YYYY-MM-DD". */
  startTime?: string;
  endTime?: string;
  studentName: string;
  status: number;
  type: number;
  tag: string;
};

/** The first page's token is "-1". */
export type ListeningPage = ListeningQuery & { pageToken: string; perPage: number };

export const getListeningList = question(
  (params: ListeningPage) => ({
    url: eduUrl`/v1/affairs/listening`,
    method: 'get',
    params,
  }),
  ({ list, nextPageToken }: { list?: ListeningRecord[]; nextPageToken?: string }): CursorPage<ListeningRecord> => ({
    rows: list ?? [],
    next: nextPageToken,
  }),
);

type Listening = { listeningId: Id };

export const getListeningDetail = question(
  ({ listeningId }: Listening) => ({ url: eduUrl`/v1/affairs/listening/${listeningId}`, method: 'get' }),
  (detail: ListeningDetail) => detail.listening && detail,
);

type Picture = Omit<MeetingMaterial, 'id'>;

/** Converts uploaded pictures to the platform's format. */
export const asMaterials = (photos: readonly { url: string }[]): Picture[] =>
  photos.map(({ url }, index) => ({ name: `图片${index + 1}.jpg`, type: 1, url }));

/** `type`: see `ListeningQuery`. Without a `fileUrl` the talk is still to be recorded. */
export const create = (data: {
  type: number;
  contextDescription: string;
  studentIds: Id[];
  materials: Picture[];
  fileUrl?: string;
}) => requestClient<Listening>({ url: eduUrl`/v1/affairs/listening`, method: 'post', data });

export const deleteListening = ({ listeningId }: Listening) =>
  requestClient({ url: eduUrl`/v1/affairs/listening/${listeningId}`, method: 'delete' });

export const cancelListening = ({ listeningId }: Listening) =>
  requestClient({ url: eduUrl`/v1/affairs/listening/${listeningId}:cancel`, method: 'post' });

export const startRecording = (data: Listening) =>
  requestClient({ url: eduUrl`/v1/affairs/listening/${data.listeningId}:startRecording`, method: 'post', data });

/** Then the platform starts to create the transcript and the report. */
export const endRecording = (data: Listening) =>
  requestClient({ url: eduUrl`/v1/affairs/listening/${data.listeningId}:endRecording`, method: 'post', data });

/** Creates the report again; `teacherSupplement` adds what the recording doesn't contain. */
export const reGenerate = ({ listeningId, teacherSupplement = '' }: Listening & { teacherSupplement?: string }) =>
  requestClient({
    url: eduUrl`/v1/affairs/listening/${listeningId}:regenerateSummary`,
    method: 'post',
    data: { teacherSupplement },
  });

/** Replaces all pictures of the record. */
export const updateMaterials = (data: Listening & { materials: Picture[] }) =>
  requestClient({ url: eduUrl`/v1/affairs/listening/${data.listeningId}/materials`, method: 'patch', data });

export const updateListeningContent = (data: Listening & { summaryContent: string }) =>
  requestClient({ url: eduUrl`/v1/affairs/listening/${data.listeningId}/summary/content`, method: 'patch', data });

export const updateListeningRecodeTranscriptSegments = (data: Listening & { segmentId: Id; transcriptText: string }) =>
  requestClient({
    url: eduUrl`/v1/affairs/listening/${data.listeningId}/transcript/segments/${data.segmentId}`,
    method: 'patch',
    data,
  });

/** Renames a speaker in all segments. */
export const updateListenRecodeTranscriptAllSpeaker = (
  data: Listening & { originalSpeakerLabel: string; newSpeakerLabel: string },
) =>
  requestClient({
    url: eduUrl`/v1/affairs/listening/${data.listeningId}/transcript:changeSpeaker`,
    method: 'post',
    data,
  });

/** The recording, the report or the transcript as a file. */
export const exportListeningRecode = question(
  ({ listeningId, ...query }: ExportChoice & Listening) =>
    exportRequest(eduUrl`/v1/affairs/listening/${listeningId}`, { listeningId }, query),
  exportedFile,
);
