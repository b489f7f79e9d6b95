import { useState } from 'react';
import { Pictures } from '#/components/media/mediaFiles';
import { picturesOf, suggested } from '#/components/moments/momentFiles';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, ScrollView } from '#/kit';
import { activityDetailApi } from '#/screens/growthArchives/requests/moments';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import type { Id } from '#/services/serviceAddresses';
import { MorePictures } from './MorePictures';

/** The pictures of a moment, first those that show the archive's child. */
export function ActivityImageListScreen({ route }: ScreenProps<'GrowthArchivesStack', { activityId: Id }>) {
  const { activityId: actionId = '' } = route.params ?? {};
  const { currentArchivesId: archivesId } = useSelectedArchive();
  const moment = useRequest(activityDetailApi, [{ actionId, archivesId }]);
  const [showsAll, setShowsAll] = useState(false);
  return (
    <Container>
      <Loaded request={moment}>
        {(answer) => {
          const pictures = picturesOf(answer);
          const shown = showsAll ? pictures : suggested(pictures);
          if (pictures.length === 0) return <Empty emptyText="暂无图片" />;
          return (
            <ScrollView>
              <Pictures resource={shown} />
              {shown.length < pictures.length && <MorePictures onPress={() => setShowsAll(true)} />}
            </ScrollView>
          );
        }}
      </Loaded>
    </Container>
  );
}
