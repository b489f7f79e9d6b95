import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { getMeetingTranscript, type TranscriptSegment } from '#/screens/meet/requests/transcript';
import type { Id } from '#/services/serviceAddresses';

/** A segment with the token of its page: before a change, only that page is loaded again. */
export type ListedSegment = TranscriptSegment & { pageToken: string };

type Params = Parameters<typeof getMeetingTranscript>[0];

export const listedTranscript = Object.assign(
  async (params: Params) => {
    const { rows, next } = await getMeetingTranscript(params);
    return { rows: rows.map((row): ListedSegment => ({ ...row, pageToken: params.pageToken })), next };
  },
  { id: getMeetingTranscript.id },
);

export const PAGE_SIZE = 20;

/** Changes the segments of one meeting on all pages that show them. */
export function useUpdateSegments(meetingId: Id) {
  const { updateCache } = useAnswerCache();
  return (edit: (segment: ListedSegment) => ListedSegment) => updateCache(listedTranscript, edit, { meetingId });
}
