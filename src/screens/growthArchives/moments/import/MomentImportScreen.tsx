import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { activityDetail } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';
import { importedMedia, picturesIn } from './importedMedia';
import { PhotoStage } from './PhotoStage';
import { StudentStage } from './StudentStage';

/** Puts a moment into the archives of many children: first its pictures are chosen, if it has any, then the children. */
export function MomentImportScreen({ route }: ScreenProps<'GrowthArchivesStack', { momentId: Id }>) {
  const { momentId = '' } = route.params ?? {};
  const moment = useRequest(activityDetail, [momentId]);
  const [chosen, setChosen] = useState<readonly string[]>([]);
  return (
    <Container>
      <Loaded request={moment}>
        {(media) => {
          if (picturesIn(media).length > 0 && chosen.length === 0)
            return <PhotoStage media={media} onNext={setChosen} />;
          return <StudentStage momentId={momentId} archivesMedia={importedMedia(media, chosen, momentId)} />;
        }}
      </Loaded>
    </Container>
  );
}
