import type { TranscriptSegment } from '#/screens/meet/requests/transcript';

type Correction = Pick<TranscriptSegment, 'id' | 'speakerLabel' | 'transcriptText'>;

/** A transcript with one segment's new text, and its speaker's new name wherever the old one stood. Other rows stay the same objects. */
export const corrected = (
  segments: readonly TranscriptSegment[],
  { id, speakerLabel, transcriptText }: Correction,
  oldLabel: string,
) =>
  segments.map((segment) => {
    const renamed =
      segment.speakerLabel === oldLabel && speakerLabel !== oldLabel ? { ...segment, speakerLabel } : segment;
    return renamed.id === id ? { ...renamed, transcriptText } : renamed;
  });
