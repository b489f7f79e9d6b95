import { refuseChanged } from '#/components/requests/checkSeen';
import { useAnswers } from '#/components/requests/useAnswers';
import { getListeningDetail, type ListeningDetail } from '#/screens/listening/requests';
import { isBeingMade } from '#/screens/listening/standings';
import type { TranscriptSegment } from '#/screens/meet/requests/transcript';
import type { Id } from '#/services/serviceAddresses';

/** The record on show, for what corrects a part of it. */
export function useStoredDetail(listeningId: Id) {
  const { ask, mend } = useAnswers();
  /** Shows what has been saved; all of a long talk would be much to read for one word. */
  const lay = (edit: (detail: ListeningDetail) => ListeningDetail) => mend(getListeningDetail, edit, { listeningId });
  return {
    async readAgain() {
      const detail = await ask(getListeningDetail, { listeningId });
      // What is missing until then hasn't gone, and what was saved would be written over.
      return isBeingMade(detail.listening) ? refuseChanged('记录正在重新生成，请稍后再保存') : detail;
    },
    lay,
    laySegments: (edit: (segment: TranscriptSegment) => TranscriptSegment) =>
      lay((detail) => ({ ...detail, segments: detail.segments?.map(edit) })),
  };
}
