import { EditableText } from '#/components/editing/EditableText';
import { EditCard } from '#/components/editing/EditCard';
import { useCardEdit } from '#/components/editing/useCardEdit';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { getMeetingSpeakerStatistics, updateMeetRecodeTranscriptAllSpeaker } from '#/screens/meet/requests/transcript';
import { useUpdateSegments } from './listedTranscript';

export const draftOf = (speaker: string) => `speaker ${speaker}`;

/** A speaker. The organiser can rename them in the whole transcript. */
export function SpeakerItem({ speaker, meetingId, isOwn, edits }: MinutesTab & { speaker: string }) {
  const { fetchAnswer, updateCache } = useAnswerCache();
  const updateSegments = useUpdateSegments(meetingId);
  const edit = useCardEdit(edits, draftOf(speaker), {
    stored: { speakerLabel: speaker },
    check: ({ speakerLabel }) => (speakerLabel.trim() ? undefined : '不能为空'),
    loadLatest: async () =>
      (await fetchAnswer(getMeetingSpeakerStatistics, { meetingId })).find(
        ({ speakerLabel }) => speakerLabel === speaker,
      ),
    async save({ speakerLabel }) {
      const names = { originalSpeakerLabel: speaker, newSpeakerLabel: speakerLabel };
      await updateMeetRecodeTranscriptAllSpeaker({ meetingId, ...names });
      const rename = <Row extends { speakerLabel: string }>(row: Row) =>
        row.speakerLabel === speaker ? { ...row, speakerLabel } : row;
      updateSegments(rename);
      updateCache(getMeetingSpeakerStatistics, rename, { meetingId });
      // Loads the list again: the new name may have made one speaker of two.
      void fetchAnswer(getMeetingSpeakerStatistics, { meetingId });
    },
  });
  return (
    <EditCard
      head={<EditableText {...edit.text('speakerLabel')} aria-label="发言人" maxLength={15} />}
      edit={isOwn ? edit : undefined}
    />
  );
}
