import { useAnswers } from '#/components/requests/useAnswers';
import { getMeetingTranscript, type TranscriptSegment } from '#/screens/meet/requests/transcript';
import type { Id } from '#/services/serviceAddresses';

/** A segment that knows its page: before it is changed, that alone is read again. */
export type ListedSegment = TranscriptSegment & { pageToken: string };

type Params = Parameters<typeof getMeetingTranscript>[0];

export const listedTranscript = Object.assign(
  async (params: Params) => {
    const { rows, next } = await getMeetingTranscript(params);
    return { rows: rows.map((row): ListedSegment => ({ ...row, pageToken: params.pageToken })), next };
  },
  { id: getMeetingTranscript.id },
);

export const PAGE = 20;

/** Lays a change over the segments of one meeting, wherever they are on show. */
export function useSegments(meetingId: Id) {
  const { mend } = useAnswers();
  return (edit: (segment: ListedSegment) => ListedSegment) => mend(listedTranscript, edit, { meetingId });
}
