import type { ExportedFile } from '#/components/documents/ExportResult';
import type { ExportChoice } from '#/components/documents/ExportSheet';
import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/**
 * The request for an exported file. `type`: 1 the recording, 2 the summary, 3 the transcript, which alone takes the flags.
 * `record`: the URL of what was recorded; `owner`: the params with its id, for the recording only.
 */
export function exportOf(record: string, owner: object, { type, format, ...displayInfo }: ExportChoice) {
  if (type === 2) return { method: 'get', url: `${record}/exports/summary`, params: { format } };
  if (type === 3) return { method: 'get', url: `${record}/exports/transcript`, params: { format, ...displayInfo } };
  return { method: 'get', url: `${record}/exports/audio`, params: owner };
}

/** An answer without its file is a failure. */
export const exportedFile = (result: ExportedFile) => (result.fileUrl ? result : undefined);

export const exportMeetRecode = question(
  ({ meetingId, ...query }: ExportChoice & { meetingId: Id }) =>
    exportOf(eduUrl`/v1/affairs/meetings/${meetingId}`, { meetingId }, query),
  exportedFile,
);
