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
  /** None for parents, who see the moments of their child's class. */
  deptId: Id;
  archivesId: Id;
  /** 1 those that suit the archive's child, 0 all. */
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

  // Staff find the child's own pictures under those that suit it; parents have this one list for everything.
  const isSplit = userStore(isStaff);
  const renderMoment = useCallback(
    ({ item }: { item: ArchiveActivity }) => (
      <ActivityItem moment={item} shows={({ recommend }) => !isSplit || recommend === listType} />
    ),
    [isSplit, listType],
  );
  return (
    <PagedList
      request={moments}
      // The filter holds on when another album is opened, of another class perhaps.
      empty={searchText || searchUserId || searchLabelId ? <Empty emptyText="没有符合筛选条件的动态" /> : undefined}
      keyExtractor={({ actionId }) => String(actionId)}
      renderItem={renderMoment}
      initialNumToRender={4}
    />
  );
}
