import { launch } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';

/** Opens the host's page that records the talk. */
export const openRecorder = (listeningId: Id) =>
  void launch(`app://app/listening/listeningRecorder?id=${encodeURIComponent(listeningId)}`);
