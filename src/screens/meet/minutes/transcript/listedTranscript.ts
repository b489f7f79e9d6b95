import { getMeetingTranscript, type TranscriptSegment } from '#/screens/meet/requests/transcript';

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
