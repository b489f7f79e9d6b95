import { useAnswers } from '#/components/requests/useAnswers';
import { getMeetingSummary, type MeetingSummary } from '#/screens/meet/requests/summary';
import type { Id } from '#/services/serviceAddresses';

type Lists = Required<Pick<MeetingSummary, 'chapters' | 'todos'>>;

/** For one chapter or to-do of a meeting: `readAgain` loads it again, and `lay` shows a saved change on all pages. */
export function useSummaryPart<Name extends keyof Lists>(meetingId: Id, name: Name, id: Id) {
  type Row = Lists[Name][number];
  const { ask, mend } = useAnswers();
  const rowsOf = (summary: MeetingSummary) => (summary[name] ?? []) as Row[];
  return {
    readAgain: async () => rowsOf(await ask(getMeetingSummary, { meetingId })).find((row) => row.id === id),
    lay: (part: Partial<Row>) =>
      mend(
        getMeetingSummary,
        (summary) => ({
          ...summary,
          [name]: rowsOf(summary).map((row) => (row.id === id ? { ...row, ...part } : row)),
        }),
        { meetingId },
      ),
  };
}
