import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import { FormItem } from '#/kit';

const MAX_PICTURES = 9;

export type Photo = { url: string };

type Props = {
  photos: readonly Photo[];
  onChange: (photos: Photo[]) => void;
  onUploading: (isUploading: boolean) => void;
};

/** Pictures of what the children have drawn or built. */
export const ChildPictures = ({ photos, onChange, onUploading }: Props) => (
  <FormItem title="幼儿表征图片" isStacked>
    <UpLoadImgHW
      module="listening"
      maxCount={MAX_PICTURES}
      pickerOptions={{ maxSelectedAssets: MAX_PICTURES - photos.length }}
      imageArr={[...photos]}
      changeHandle={onChange}
      delImg={(removed) => onChange(photos.filter((_, index) => index !== removed))}
      onUploading={onUploading}
    />
  </FormItem>
);
