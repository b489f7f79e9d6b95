/*
 * Shows a meeting's summary as a formatted page, and swaps it for an editor while its owner edits
 * it. The text comes from the edit's fields in both cases, so typed text goes from the editor into
 * `edit` and back down as `text`. Saving updates the server first and then the cached answer.
 */
import { StyleSheet } from 'react-native';
import { EditCard } from '#/components/editing/EditCard';
import { useCardEdit } from '#/components/editing/useCardEdit';
import { Loaded } from '#/components/requests/Loaded';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequest } from '#/components/requests/useRequest';
import { KeyboardArea, Text } from '#/kit';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { getMeetingSummary, type MeetingSummary, updateMeetingSummary } from '#/screens/meet/requests/summary';
import { px } from '#/theme';
import { MarkdownEditor } from './MarkdownEditor';
import { SummaryPage } from './SummaryPage';

export function MeetSummary(props: MinutesTab) {
  const summary = useRequest(getMeetingSummary, [{ meetingId: props.meetingId }]);
  return (
    <KeyboardArea>
      <Loaded request={summary}>
        {({ summaryContent }) => <SummaryCard {...props} summaryContent={summaryContent} />}
      </Loaded>
    </KeyboardArea>
  );
}

/**
 * A component of its own because `useCardEdit` needs the loaded text, and a hook can't be called
 * inside the function that `Loaded` calls.
 */
function SummaryCard({ summaryContent, meetingId, isOwn, edits }: MinutesTab & Pick<MeetingSummary, 'summaryContent'>) {
  const { fetchAnswer, updateCache } = useAnswerCache();
  const edit = useCardEdit(edits, 'summary', {
    stored: { summaryContent },
    loadLatest: () => fetchAnswer(getMeetingSummary, { meetingId }),
    async save(fields) {
      await updateMeetingSummary({ meetingId, ...fields });
      // Merges into the cached answer and doesn't replace it: the same answer also holds the
      // chapters and to-dos that another tab shows.
      updateCache(getMeetingSummary, (summary) => ({ ...summary, ...fields }), { meetingId });
    },
    afterFailure: 'typed',
  });
  const text = edit.fields.summaryContent;
  // `change` gets the text that the editor started from along with the typed one, since the stored
  // text may have changed in the meantime.
  return (
    <EditCard head={<Text variant="h2">会议总结</Text>} edit={isOwn ? edit : undefined} style={styles.card}>
      {edit.isEditing ? (
        <MarkdownEditor
          text={text}
          onChange={(typed, initialText) => edit.change({ summaryContent: typed }, { summaryContent: initialText })}
        />
      ) : (
        <SummaryPage text={text} />
      )}
    </EditCard>
  );
}

const styles = StyleSheet.create({ card: { flex: 1, marginHorizontal: px(12), marginBottom: px(12) } });
