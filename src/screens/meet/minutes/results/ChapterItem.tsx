/*
 * Shows a chapter of the summary as a card whose title and text the organiser can edit.
 * `useCardEdit` keeps the draft in the shared `edits`, and `useSummaryPart` supplies the latest
 * stored version and takes over a saved change.
 */
import { StyleSheet } from 'react-native';
import { EditableText } from '#/components/editing/EditableText';
import { EditCard } from '#/components/editing/EditCard';
import { useCardEdit } from '#/components/editing/useCardEdit';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { type Chapter, updateMeetRecodeChapter } from '#/screens/meet/requests/summary';
import { useSummaryPart } from './useSummaryPart';

export function ChapterItem({ item, meetingId, isOwn, edits }: MinutesTab & { item: Chapter }) {
  const { id: chapterId, title, summaryText } = item;
  const { loadLatest, showChange } = useSummaryPart(meetingId, 'chapters', chapterId);
  // The key names the draft within `edits`, which other cards use too, so it has to contain the
  // chapter's id.
  const edit = useCardEdit(edits, `chapter ${chapterId}`, {
    stored: { title, summaryText },
    loadLatest,
    // The change is shown after the request has succeeded; if that throws, `showChange` is not
    // reached.
    async save(fields) {
      await updateMeetRecodeChapter({ meetingId, chapterId, ...fields });
      showChange(fields);
    },
    success: '编辑完成',
  });
  // Other users get no `edit` on the card.
  return (
    <EditCard
      head={<EditableText {...edit.text('title')} aria-label="章节标题" style={styles.title} />}
      edit={isOwn ? edit : undefined}
    >
      <EditableText {...edit.text('summaryText')} aria-label="章节内容" multiline />
    </EditCard>
  );
}

const styles = StyleSheet.create({ title: { fontWeight: 'bold' } });
