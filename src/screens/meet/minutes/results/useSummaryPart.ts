import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { getMeetingSummary, type MeetingSummary } from '#/screens/meet/requests/summary';
import type { Id } from '#/services/serviceAddresses';

type Lists = Required<Pick<MeetingSummary, 'chapters' | 'todos'>>;

/** For one chapter or to-do of a meeting: `loadLatest` loads it again, and `showChange` shows a saved change on all pages. */
export function useSummaryPart<Name extends keyof Lists>(meetingId: Id, name: Name, id: Id) {
  type Row = Lists[Name][number];
  const { fetchAnswer, updateCache } = useAnswerCache();
  const rowsOf = (summary: MeetingSummary) => (summary[name] ?? []) as Row[];
  return {
    loadLatest: async () => rowsOf(await fetchAnswer(getMeetingSummary, { meetingId })).find((row) => row.id === id),
    showChange: (part: Partial<Row>) =>
      updateCache(
        getMeetingSummary,
        (summary) => ({
          ...summary,
          [name]: rowsOf(summary).map((row) => (row.id === id ? { ...row, ...part } : row)),
        }),
        { meetingId },
      ),
  };
}
