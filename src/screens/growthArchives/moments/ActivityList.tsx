import { useCallback } from 'react';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { Empty } from '#/kit';
import { type ArchiveActivity, activityListApi } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { isStaff, userStore } from '#/store/userStore';
import { ActivityItem } from './ActivityItem';

type Props = {
  /** Empty for parents, who see the moments of their child's class. */
  deptId: Id;
  archivesId: Id;
  /** 1: moments that are recommended for the archive's child, 0: all moments. */
  listType: 0 | 1;
};

/** The class's moments that pass the filter. */
export function ActivityList({ deptId, archivesId, listType }: Props) {
  const { searchText, searchUserId, searchLabelId } = useGrowthArchivesStore();
  const instId = userStore((user) => user.instId);
  const moments = usePaging(activityListApi, (_, last) => [
    {
      deptId: deptId || instId,
      archivesId,
      keyWords: searchText,
      releaseUserId: searchUserId,
      labelId: searchLabelId,
      lastId: last?.actionId ?? '0',
      listType,
    },
  ]);

  // Staff have two tabs: the child's own pictures are under the recommended moments, the others under all moments.
  const hasTwoTabs = userStore(isStaff);
  const renderMoment = useCallback(
    ({ item }: { item: ArchiveActivity }) => (
      <ActivityItem moment={item} isVisible={({ recommend }) => !hasTwoTabs || recommend === listType} />
    ),
    [hasTwoTabs, listType],
  );
  return (
    <PagedList
      request={moments}
      // The filter stays active when another album is opened, perhaps of another class.
      empty={searchText || searchUserId || searchLabelId ? <Empty emptyText="没有符合筛选条件的动态" /> : undefined}
      keyExtractor={({ actionId }) => String(actionId)}
      renderItem={renderMoment}
      initialNumToRender={4}
    />
  );
}
