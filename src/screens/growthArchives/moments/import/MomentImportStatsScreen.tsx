import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { TabView } from '#/kit';
import { getGrowthRecordInfo } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';
import { ArchiveSubView } from './ArchiveSubView';

const titled = (title: string, count = 0) => (count > 0 ? `${title}(${count})` : title);

/** Which children have a moment in their archives, and which don't. */
export function MomentImportStatsScreen({ route }: ScreenProps<'GrowthArchivesStack', { momentId: Id }>) {
  const { momentId = '' } = route.params ?? {};
  const stats = useRequest(getGrowthRecordInfo, [{ actionId: momentId }]);
  const { notPutNum, alreadyPutNum } = stats.data ?? {};
  return (
    <Container>
      <TabView
        routes={[
          { key: 'missing', title: titled('未放入名单', notPutNum) },
          { key: 'imported', title: titled('已放入名单', alreadyPutNum) },
        ]}
        renderScene={({ key }) => (
          <Loaded request={stats}>
            {({ notPutList, alreadyPutList }) => (
              <ArchiveSubView
                momentId={momentId}
                classes={(key === 'missing' ? notPutList : alreadyPutList) ?? []}
                hasCounts={key === 'imported'}
              />
            )}
          </Loaded>
        )}
      />
    </Container>
  );
}
