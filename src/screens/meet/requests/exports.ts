import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A file that the platform has made, of a meeting or of a listening record. */
export type ExportResult = { fileName: string; fileUrl: string };

/** `type`: 1 the recording, 2 the summary, 3 the transcript; the flags are for the last. */
export type MeetingExport = {
  meetingId: Id;
  type: number;
  format: 'docx' | 'pdf';
  showSpeaker: boolean;
  showTimestamp: boolean;
};

export const exportMeetRecode = question(
  (chosen: MeetingExport) => ({ method: 'get', ...placeOf(chosen) }),
  (result: ExportResult) => (result.fileUrl ? result : undefined),
);

function placeOf({ meetingId, type, format, showSpeaker, showTimestamp }: MeetingExport) {
  if (type === 2) return { url: eduUrl`/v1/affairs/meetings/${meetingId}/exports/summary`, params: { format } };
  if (type === 3)
    return {
      url: eduUrl`/v1/affairs/meetings/${meetingId}/exports/transcript`,
      params: { format, showSpeaker, showTimestamp },
    };
  return { url: eduUrl`/v1/affairs/meetings/${meetingId}/exports/audio`, params: { meetingId } };
}
