import { useAnswers } from '#/components/requests/useAnswers';
import { getListeningDetail, type ListeningDetail } from '#/screens/listening/requests';
import type { Id } from '#/services/serviceAddresses';

/** The record on show, for what corrects a part of it. */
export function useStoredDetail(listeningId: Id) {
  const { ask, mend } = useAnswers();
  return {
    readAgain: () => ask(getListeningDetail, { listeningId }),
    /** Shows what has been saved; all of a long talk would be much to read for one word. */
    lay: (edit: (detail: ListeningDetail) => ListeningDetail) =>
      mend(getListeningDetail, (detail, [asked]) => (asked.listeningId === listeningId ? edit(detail) : detail)),
  };
}
