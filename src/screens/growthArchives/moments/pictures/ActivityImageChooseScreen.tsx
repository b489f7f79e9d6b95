import { useMemo, useState } from 'react';
import type { MediaResource } from '#/components/media/mediaResource';
import { ImagePicker, type PickerPhoto } from '#/components/moments/ImagePicker';
import { picturesOf, suggested } from '#/components/moments/momentFiles';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Empty, toast } from '#/kit';
import { type ArchiveActivity, activityDetailApi } from '#/screens/growthArchives/requests/moments';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import type { Id } from '#/services/serviceAddresses';
import { MorePictures } from './MorePictures';
import { picturesToChoose, remainingCount } from './picturesToChoose';

type Params = {
  activityId: Id;
  /** The files that the record already contains. */
  selected: MediaResource[];
  update: (chosen: MediaResource[]) => void;
};

/** Chooses pictures of a moment for a record. Pictures that show the archive's child are selected at first. */
export function ActivityImageChooseScreen({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { activityId = '' } = route.params ?? {};
  const { currentArchivesId: archivesId } = useSelectedArchive();
  const moment = useRequest(activityDetailApi, [{ actionId: activityId, archivesId }]);
  return (
    <Container>
      <Loaded request={moment}>{(answer) => <Choice {...route.params} moment={answer} />}</Loaded>
    </Container>
  );
}

const none: MediaResource[] = [];

function Choice({ moment, activityId = '', selected = none, update }: Partial<Params> & { moment: ArchiveActivity }) {
  const [showsAll, setShowsAll] = useState(false);
  // Depends only on `actionMedia`: a new list would clear the selection whenever something else in the moment changes.
  const { actionMedia } = moment;
  const all = useMemo(() => picturesToChoose(picturesOf({ actionMedia }), selected), [actionMedia, selected]);
  const shown = useMemo(() => (showsAll ? all : suggested(all)), [all, showsAll]);
  const [chosen, setChosen] = useState<readonly PickerPhoto[]>([]);
  const returnResult = useReturnResult(update);
  const confirm = () => {
    if (chosen.length === 0) return toast.middle('你还没有选择相片');
    const sourceId = String(activityId);
    void returnResult.run(
      chosen.map(({ url, fileSize = 0 }) => ({ resourceType: 1, url, fileSize, cover: '', sourceId })),
    );
  };

  if (all.length === 0) return <Empty emptyText="暂无图片可选择" />;
  return (
    <>
      <ImagePicker
        isMultiSelect
        initPhotos={shown}
        maximum={remainingCount(selected)}
        onChangePhotosEvent={(change) => setChosen(change.selected)}
      />
      {shown.length < all.length && <MorePictures onPress={() => setShowsAll(true)} />}
      <BottomBar>
        <Button size="large" title="放入成长档案" onPress={confirm} />
      </BottomBar>
    </>
  );
}
