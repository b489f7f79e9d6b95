import { Picture } from '#/kit';
import { px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = { uri?: string; size: number; isRound?: boolean };

export const FormIcon = ({ uri, size, isRound }: Props) => (
  <Picture
    uri={imageThumbnail(uri, 3 * size, 3 * size)}
    width={px(size)}
    height={px(size)}
    radius={px(isRound ? size / 2 : 8)}
  />
);
