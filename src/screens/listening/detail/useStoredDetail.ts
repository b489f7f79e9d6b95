import { refuseAsChanged } from '#/components/requests/checkUnchanged';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { getListeningDetail, type ListeningDetail } from '#/screens/listening/requests';
import { isBeingMade } from '#/screens/listening/statusInfo';
import type { TranscriptSegment } from '#/screens/meet/requests/transcript';
import type { Id } from '#/services/serviceAddresses';

/** Reads and updates the loaded record, for the cards that edit a part of it. */
export function useStoredDetail(listeningId: Id) {
  const { fetchAnswer, updateCache } = useAnswerCache();
  /** Puts a saved change into the loaded record: loading a long talk again for one word would take too long. */
  const applyEdit = (edit: (detail: ListeningDetail) => ListeningDetail) =>
    updateCache(getListeningDetail, edit, { listeningId });
  return {
    async loadLatest() {
      const detail = await fetchAnswer(getListeningDetail, { listeningId });
      // While the report is being created, parts are missing that nobody has deleted, and a saved change would be overwritten.
      return isBeingMade(detail.listening) ? refuseAsChanged('记录正在重新生成，请稍后再保存') : detail;
    },
    applyEdit,
    editSegments: (edit: (segment: TranscriptSegment) => TranscriptSegment) =>
      applyEdit((detail) => ({ ...detail, segments: detail.segments?.map(edit) })),
  };
}
