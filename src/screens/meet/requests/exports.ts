import type { ExportedFile } from '#/components/documents/ExportResult';
import type { ExportChoice } from '#/components/documents/ExportSheet';
import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/**
 * The request for an exported file. `type`: 1 the recording, 2 the summary, 3 the transcript; only the transcript takes
 * `displayInfo`. `recordUrl`: the URL of the meeting or the listening record; `idParams`: its id, which only the recording takes.
 */
export function exportRequest(recordUrl: string, idParams: object, { type, format, ...displayInfo }: ExportChoice) {
  if (type === 2) return { method: 'get', url: `${recordUrl}/exports/summary`, params: { format } };
  if (type === 3) return { method: 'get', url: `${recordUrl}/exports/transcript`, params: { format, ...displayInfo } };
  return { method: 'get', url: `${recordUrl}/exports/audio`, params: idParams };
}

/** An answer without a file counts as a failure. */
export const exportedFile = (result: ExportedFile) => (result.fileUrl ? result : undefined);

export const exportMeetRecode = question(
  ({ meetingId, ...query }: ExportChoice & { meetingId: Id }) =>
    exportRequest(eduUrl`/v1/affairs/meetings/${meetingId}`, { meetingId }, query),
  exportedFile,
);
