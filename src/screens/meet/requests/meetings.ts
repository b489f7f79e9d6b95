import { type CursorPage, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** 1 not begun, 2 in progress, 3 cancelled, 4 over while its minutes are being created, 5 over with minutes. */
export type MeetingStatus = 1 | 2 | 3 | 4 | 5;

export type Participant = { userId: Id; name: string; avatar?: string };

/** A file of a meeting or of a listening record. `type`: 1 picture, 2 film, 3 sound, 4 any other. */
export type MeetingMaterial = { id: Id; name: string; url: string; type: number };

/** One that has just been uploaded has no id yet. */
export type NewMaterial = Omit<MeetingMaterial, 'id'> & { id?: Id };

export type MeetingRecord = {
  meetingId: Id;
  subject: string;
  description?: string;
  location?: string;
  /** Unix seconds. */
  startTime: number;
  status: MeetingStatus;
  /** The only one who can change the meeting. */
  organizer: Participant;
  /** May include the organiser. */
  participants?: Participant[];
};

export type MeetingDetail = MeetingRecord & {
  materials?: MeetingMaterial[];
  recordingInfo?: { fileUrl?: string };
};

/** `status`: 0 all meetings, 1 those to come, 2 those that are over. The first page's token is "-1". */
export type MeetingQuery = { status: number; pageToken: string; perPage: number };

export const getMeetRecodeList = question(
  (params: MeetingQuery) => ({ url: eduUrl`/v1/affairs/meetings`, method: 'get', params }),
  ({ meetings, nextPageToken }: { meetings?: MeetingRecord[]; nextPageToken?: string }): CursorPage<MeetingRecord> => ({
    rows: meetings ?? [],
    next: nextPageToken,
  }),
);

export const getMeetRecodeDetail = question(
  ({ meetingId }: { meetingId: Id }) => ({ url: eduUrl`/v1/affairs/meetings/${meetingId}`, method: 'get' }),
  nonEmpty<MeetingDetail>,
);

/** `userIds`: who takes part. */
export type MeetingForm = {
  subject: string;
  description: string;
  location: string;
  startTime: number;
  userIds: Id[];
  materials: NewMaterial[];
};

/** `fileUrl`: a recording that is there already, or "". */
export const postMeet = (data: MeetingForm & { fileUrl: string }) =>
  requestClient<{ meetingId: Id }>({ url: eduUrl`/v1/affairs/meetings`, method: 'post', data });

export const updateMeetRecode = (data: MeetingForm & { meetingId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${data.meetingId}`, method: 'patch', data });

export const deleteMeetRecode = ({ meetingId }: { meetingId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${meetingId}`, method: 'delete' });

export const cancelMeeting = ({ meetingId }: { meetingId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${meetingId}:cancel`, method: 'post' });

export const startMeeting = ({ meetingId }: { meetingId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${meetingId}:startRecording`, method: 'post' });

/** Then the platform starts to create the minutes. */
export const endMeeting = (data: { meetingId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${data.meetingId}:endRecording`, method: 'post', data });

export const transferMeeting = (data: { meetingId: Id; userId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${data.meetingId}:transferOrganizer`, method: 'post', data });

export const addMeetingParticipant = (data: { meetingId: Id; userIds: Id[] }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${data.meetingId}/participants`, method: 'post', data });

export const addMeetRecodeMaterial = (data: { meetingId: Id } & Omit<NewMaterial, 'id'>) =>
  requestClient<{ materialId: Id }>({
    url: eduUrl`/v1/affairs/meetings/${data.meetingId}/materials`,
    method: 'post',
    data,
  });

export const deleteMeetRecodeMaterial = ({ meetingId, materialId }: { meetingId: Id; materialId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${meetingId}/materials/${materialId}`, method: 'delete' });
