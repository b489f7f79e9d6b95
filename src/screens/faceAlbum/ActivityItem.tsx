import { Pictures } from '#/components/media/mediaFiles';
import { MomentCard } from '#/screens/growthArchives/moments/MomentCard';
import { filesOf } from '#/screens/growthArchives/moments/momentFiles';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';

/** One moment at school with its pictures. */
export const ActivityItem = (moment: ArchiveActivity) => (
  <MomentCard moment={moment} hasTitle>
    <Pictures resource={filesOf(moment)} canSave />
  </MomentCard>
);
