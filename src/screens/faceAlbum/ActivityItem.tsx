import { Pictures } from '#/components/media/mediaFiles';
import { MomentCard } from '#/components/moments/MomentCard';
import { filesOf } from '#/components/moments/momentFiles';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';

/** One moment at school with its pictures. */
export const ActivityItem = (moment: ArchiveActivity) => (
  <MomentCard moment={moment} hasTitle>
    <Pictures resource={filesOf(moment)} canSave />
  </MomentCard>
);
