import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A file that the platform has made, of a meeting or of a listening record. */
export type ExportResult = { fileName: string; fileUrl: string };

/** `type`: 1 the recording, 2 the summary, 3 the transcript; the flags are for the last. */
export type ExportQuery = { type: number; format: 'docx' | 'pdf'; showSpeaker: boolean; showTimestamp: boolean };

/** Asks for a file of what was recorded; `record` is its address, `owner` names it for the recording itself. */
export function exportOf(record: string, owner: object, { type, format, ...displayInfo }: ExportQuery) {
  if (type === 2) return { method: 'get', url: `${record}/exports/summary`, params: { format } };
  if (type === 3) return { method: 'get', url: `${record}/exports/transcript`, params: { format, ...displayInfo } };
  return { method: 'get', url: `${record}/exports/audio`, params: owner };
}

/** An answer without its file is a failure. */
export const exportedFile = (result: ExportResult) => (result.fileUrl ? result : undefined);

export const exportMeetRecode = question(
  ({ meetingId, ...query }: ExportQuery & { meetingId: Id }) =>
    exportOf(eduUrl`/v1/affairs/meetings/${meetingId}`, { meetingId }, query),
  exportedFile,
);
