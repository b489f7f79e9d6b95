import type { MediaResource } from '#/components/media/mediaResource';
import type { MomentFile } from '#/components/moments/momentFiles';

const MAX_FILES = 9;

/** How many more files a record can contain. */
export const remainingCount = (recordFiles: readonly MediaResource[]) => Math.max(MAX_FILES - recordFiles.length, 0);

/** A moment's pictures to choose from. Those that show the child are selected at first, as many as the record has room for. */
export function picturesToChoose(pictures: readonly MomentFile[], recordFiles: readonly MediaResource[]) {
  const isInRecord = ({ url }: MomentFile) => recordFiles.some((file) => file.url === url);
  const selected = pictures
    .filter((picture) => picture.recommend === 1 && !isInRecord(picture))
    .slice(0, remainingCount(recordFiles));
  return pictures.map((picture) => ({
    ...picture,
    isSelect: isInRecord(picture),
    defaultChecked: selected.includes(picture),
  }));
}
