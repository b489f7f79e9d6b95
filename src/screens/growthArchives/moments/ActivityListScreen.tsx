import { useRef } from 'react';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { type SheetHandle, TabView } from '#/kit';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import { isStaff, userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { ActivityList } from './ActivityList';
import { FilterSheet } from './FilterSheet';

const tabs = [
  { key: 'recommended', title: '推荐动态' },
  { key: 'all', title: '全部动态' },
];

/** The class's moments, to add them to the current archive. For staff, the first tab has those recommended for its child. */
export function ActivityListScreen() {
  const { deptId, currentArchivesId: archivesId } = useSelectedArchive();
  const album = { deptId, archivesId };
  const isOfStaff = userStore(isStaff);
  const filter = useRef<SheetHandle>(null);
  useHeaderButton('筛选', () => filter.current?.show());
  return (
    <Container backgroundColor={themeColors.gray50}>
      {isOfStaff ? (
        <TabView
          routes={tabs}
          swipeEnabled={false}
          renderScene={({ key }) => <ActivityList {...album} listType={key === 'recommended' ? 1 : 0} />}
        />
      ) : (
        <ActivityList {...album} listType={0} />
      )}
      <FilterSheet sheet={filter} deptId={deptId} />
    </Container>
  );
}
