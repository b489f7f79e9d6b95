import { useMemo, useState } from 'react';
import { ImagePicker } from '#/components/moments/ImagePicker';
import { SelectAllBar } from '#/components/page/SelectAllBar';
import { Button, toast } from '#/kit';
import type { MomentMedia } from '#/screens/growthArchives/requests/moments';
import { picturesIn } from './importedMedia';

type Props = {
  media: readonly MomentMedia[];
  /** Called with the URLs of the chosen pictures. */
  onNext: (chosen: string[]) => void;
};

const MAX_PHOTOS = 9;

/** Chooses which of a moment's pictures come into the archives. */
export function PhotoStage({ media, onNext }: Props) {
  const [isAll, setIsAll] = useState(false);
  const [chosen, setChosen] = useState<string[]>([]);
  const photos = useMemo(() => picturesIn(media).map((url) => ({ url, defaultChecked: isAll })), [media, isAll]);

  const toggleAll = () => {
    if (!isAll && photos.length > MAX_PHOTOS) toast.middle(`最多只能导入${MAX_PHOTOS}张照片`);
    else setIsAll(!isAll);
  };
  const confirm = () => (chosen.length > 0 ? onNext(chosen) : toast.middle('请至少选择一张照片'));
  return (
    <>
      <ImagePicker
        isMultiSelect
        initPhotos={photos}
        maximum={MAX_PHOTOS}
        onChangePhotosEvent={({ selected }) => setChosen(selected.map(({ url }) => url))}
      />
      <SelectAllBar isAll={isAll} toggleAll={toggleAll}>
        <Button title="确定" onPress={confirm} />
      </SelectAllBar>
    </>
  );
}
