import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';
import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** The moments on whose photos the parent's child was found, and the parent's own; `lastId` is "0" at first. */
export const momentListByFace = question(
  (params: { lastId: Id }) => ({ url: eduUrl`/v1/archives/actions/student-garden-actions`, method: 'get', params }),
  ({ actionsInfo }: { actionsInfo?: ArchiveActivity[] }) => actionsInfo ?? [],
);
