import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EditableText } from '#/components/editing/EditableText';
import { EditCard } from '#/components/editing/EditCard';
import type { Edits } from '#/components/editing/edits';
import { useCardEdit } from '#/components/editing/useCardEdit';
import { Text } from '#/kit';
import {
  updateListeningRecodeTranscriptSegments,
  updateListenRecodeTranscriptAllSpeaker,
} from '#/screens/listening/requests';
import type { TranscriptSegment } from '#/screens/meet/requests/transcript';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { formatTime } from '#/utils/formatTime';
import { useStoredDetail } from './useStoredDetail';

type Props = {
  listeningId: Id;
  segment: TranscriptSegment;
  edits: Edits;
  isOwn: boolean;
  /** Plays the recording from this second on. */
  jumpAudio: (seconds: number) => void;
};

/**
 * What one person said without a break. The record's teacher can correct it. Renaming the speaker changes the whole talk.
 */
export const SegmentCard = memo(function SegmentCard({ listeningId, segment, edits, isOwn, jumpAudio }: Props) {
  const { id, speakerLabel, transcriptText, startOffset = 0 } = segment;
  const { loadLatest, editSegments } = useStoredDetail(listeningId);
  const edit = useCardEdit(edits, String(id), {
    stored: { speakerLabel, transcriptText },
    check: (typed) => (typed.transcriptText.trim() ? undefined : '不能为空'),
    loadLatest: async () => (await loadLatest()).segments?.find((one) => one.id === id),
    async save({ speakerLabel, transcriptText }, before) {
      if (speakerLabel !== before.speakerLabel) {
        const names = { originalSpeakerLabel: before.speakerLabel, newSpeakerLabel: speakerLabel };
        await updateListenRecodeTranscriptAllSpeaker({ listeningId, ...names });
        editSegments((one) => ((one.speakerLabel ?? '') === before.speakerLabel ? { ...one, speakerLabel } : one));
      }
      if (transcriptText !== before.transcriptText) {
        await updateListeningRecodeTranscriptSegments({ listeningId, segmentId: id, transcriptText });
        editSegments((one) => (one.id === id ? { ...one, transcriptText } : one));
      }
    },
    afterFailure: 'open',
  });
  const start = startOffset / 1000;
  return (
    <EditCard
      head={
        <View style={styles.head}>
          <EditableText
            maxLength={16}
            aria-label="发言人"
            {...edit.text('speakerLabel')}
            style={styles.name}
            containerStyle={styles.speaker}
          />
          <Text variant="p4" color="gray300">
            {formatTime(start)}
          </Text>
        </View>
      }
      edit={isOwn ? edit : undefined}
      onPress={() => jumpAudio(start)}
    >
      <EditableText multiline aria-label="发言内容" {...edit.text('transcriptText')} />
    </EditCard>
  );
});

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  name: { fontWeight: 'bold' },
  speaker: { flexShrink: 1 },
});
