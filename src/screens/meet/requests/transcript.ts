import { type CursorPage, listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A passage spoken by one person. `startOffset`: where it begins in the recording, in ms. */
export type TranscriptSegment = { id: Id; speakerLabel: string; transcriptText: string; startOffset: number };

/** The first page's token is "-1". */
export const getMeetingTranscript = question(
  (params: { meetingId: Id; pageToken: string; perPage: number }) => ({
    url: eduUrl`/v1/affairs/meetings/${params.meetingId}/transcript`,
    method: 'get',
    params,
  }),
  (answer: { segments?: TranscriptSegment[]; nextPageToken?: string }): CursorPage<TranscriptSegment> => ({
    rows: answer.segments ?? [],
    next: answer.nextPageToken,
  }),
);

type Segment = { meetingId: Id; segmentId: Id };

export const updateMeetRecodeTranscript = (data: Segment & { transcriptText: string }) =>
  requestClient({
    url: eduUrl`/v1/affairs/meetings/${data.meetingId}/transcript/segments/${data.segmentId}`,
    method: 'patch',
    data,
  });

/** Changes the speaker of this segment only. */
export const updateMeetRecodeTranscriptSpeaker = (data: Segment & { speakerLabel: string }) =>
  requestClient({
    url: eduUrl`/v1/affairs/meetings/${data.meetingId}/transcript/segments/${data.segmentId}/speaker`,
    method: 'patch',
    data,
  });

/** Renames a speaker in all segments. */
export const updateMeetRecodeTranscriptAllSpeaker = (data: {
  meetingId: Id;
  originalSpeakerLabel: string;
  newSpeakerLabel: string;
}) =>
  requestClient({
    url: eduUrl`/v1/affairs/meetings/${data.meetingId}/transcript:changeSpeaker`,
    method: 'post',
    data,
  });

export const getMeetingSpeakerStatistics = question(
  (params: { meetingId: Id }) => ({
    url: eduUrl`/v1/affairs/meetings/${params.meetingId}/stats/speakers`,
    method: 'get',
    params,
  }),
  ({ speakerStats }: { speakerStats?: { speakerLabel: string }[] }) => listOf({ list: speakerStats }),
);
