import {
  type ListeningDetail,
  updateListeningRecodeTranscriptSegments,
  updateListenRecodeTranscriptAllSpeaker,
} from '#/screens/listening/requests';
import type { TranscriptSegment } from '#/screens/meet/requests/transcript';
import type { Id } from '#/services/serviceAddresses';

/** What is corrected of a segment: its own text, and its speaker's name in the whole talk. */
export type Correction = Pick<TranscriptSegment, 'speakerLabel' | 'transcriptText'>;

export async function sendCorrection(
  segment: { listeningId: Id; segmentId: Id },
  { speakerLabel, transcriptText }: Correction,
  oldLabel: string,
) {
  const { listeningId } = segment;
  const naming = { listeningId, originalSpeakerLabel: oldLabel, newSpeakerLabel: speakerLabel };
  // One of them may succeed alone: it is over when both are.
  const sent = await Promise.allSettled([
    updateListeningRecodeTranscriptSegments({ ...segment, transcriptText }),
    speakerLabel !== oldLabel && updateListenRecodeTranscriptAllSpeaker(naming),
  ]);
  const failure = sent.find(({ status }) => status === 'rejected') as PromiseRejectedResult | undefined;
  if (failure) throw failure.reason;
}

/** A record as it stands after that. Segments that haven't changed stay the same objects, and aren't drawn again. */
export const corrected = (
  detail: ListeningDetail,
  segmentId: Id,
  { speakerLabel, transcriptText }: Correction,
  oldLabel: string,
): ListeningDetail => ({
  ...detail,
  segments: detail.segments?.map((segment) => {
    if (segment.id === segmentId) return { ...segment, speakerLabel, transcriptText };
    return (segment.speakerLabel ?? '') === oldLabel && speakerLabel !== oldLabel
      ? { ...segment, speakerLabel }
      : segment;
  }),
});
