import { refuseChanged } from '#/components/requests/checkSeen';
import { useAnswers } from '#/components/requests/useAnswers';
import { getListeningDetail, type ListeningDetail } from '#/screens/listening/requests';
import { isBeingMade } from '#/screens/listening/standings';
import type { TranscriptSegment } from '#/screens/meet/requests/transcript';
import type { Id } from '#/services/serviceAddresses';

/** Reads and updates the loaded record, for the cards that edit a part of it. */
export function useStoredDetail(listeningId: Id) {
  const { ask, mend } = useAnswers();
  /** Puts a saved change into the loaded record: loading a long talk again for one word would take too long. */
  const lay = (edit: (detail: ListeningDetail) => ListeningDetail) => mend(getListeningDetail, edit, { listeningId });
  return {
    async readAgain() {
      const detail = await ask(getListeningDetail, { listeningId });
      // While the report is being created, missing parts aren't deleted ones, and a change saved now would be overwritten.
      return isBeingMade(detail.listening) ? refuseChanged('记录正在重新生成，请稍后再保存') : detail;
    },
    lay,
    laySegments: (edit: (segment: TranscriptSegment) => TranscriptSegment) =>
      lay((detail) => ({ ...detail, segments: detail.segments?.map(edit) })),
  };
}
