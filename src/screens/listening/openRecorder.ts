import { launch } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';

/** The host's own page, which records the talk. */
export const openRecorder = (listeningId: Id) =>
  void launch(`app://app/listening/listeningRecorder?id=${encodeURIComponent(listeningId)}`);
