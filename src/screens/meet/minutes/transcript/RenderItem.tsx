import { StyleSheet } from 'react-native';
import { EditableText } from '#/components/editing/EditableText';
import { EditCard } from '#/components/editing/EditCard';
import { useCardEdit } from '#/components/editing/useCardEdit';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { Card, Pressable, Text } from '#/kit';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { updateMeetRecodeTranscript, updateMeetRecodeTranscriptSpeaker } from '#/screens/meet/requests/transcript';
import { hairlineWidth, px, themeColors } from '#/theme';
import { formatTime } from '#/utils/formatTime';
import { type ListedSegment, listedTranscript, PAGE_SIZE, useUpdateSegments } from './listedTranscript';

/** One passage of the transcript, spoken by one person. The organiser can correct the text and the speaker. */
export function RenderItem({ item, meetingId, isOwn, edits, jumpAudio }: MinutesTab & { item: ListedSegment }) {
  const { id: segmentId, speakerLabel, transcriptText, startOffset, pageToken } = item;
  const { fetchAnswer } = useAnswerCache();
  const updateSegments = useUpdateSegments(meetingId);
  const start = (startOffset ?? 0) / 1000;

  const edit = useCardEdit(edits, `segment ${segmentId}`, {
    stored: { speakerLabel, transcriptText },
    check(fields) {
      const isNamed = fields.speakerLabel.trim() || !speakerLabel; // the speaker may be unknown
      return isNamed && fields.transcriptText.trim() ? undefined : '不能为空';
    },
    async loadLatest() {
      const page = await fetchAnswer(listedTranscript, { meetingId, pageToken, perPage: PAGE_SIZE });
      return page.rows.find(({ id }) => id === segmentId);
    },
    async save({ speakerLabel, transcriptText }, before) {
      const showChange = (part: Partial<ListedSegment>) =>
        updateSegments((row) => (row.id === segmentId ? { ...row, ...part } : row));
      showChange(before); // shows what others have corrected meanwhile
      if (speakerLabel !== before.speakerLabel) {
        await updateMeetRecodeTranscriptSpeaker({ meetingId, segmentId, speakerLabel });
        showChange({ speakerLabel });
      }
      if (transcriptText !== before.transcriptText) {
        await updateMeetRecodeTranscript({ meetingId, segmentId, transcriptText });
        showChange({ transcriptText });
      }
    },
  });
  const text = <EditableText {...edit.text('transcriptText')} aria-label="发言内容" multiline />;
  return (
    <Card style={styles.row}>
      <Text variant="p3" color="gray300" style={styles.time}>
        {formatTime(start)}
      </Text>
      <EditCard
        head={<EditableText {...edit.text('speakerLabel')} aria-label="发言人" maxLength={15} style={styles.speaker} />}
        edit={isOwn ? edit : undefined}
      >
        {/* Only the text can be pressed: a tap that misses "编辑" plays nothing. */}
        {edit.isEditing ? text : <Pressable onPress={() => jumpAudio(start)}>{text}</Pressable>}
      </EditCard>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: px(12), marginBottom: px(12), padding: 0 },
  time: {
    marginHorizontal: px(12),
    paddingVertical: px(8),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  speaker: { fontWeight: 'bold' },
});
