import type { MediaResource } from '#/components/media/mediaResource';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';

/** `recommend` 1: it shows the archive's child. */
export type MomentFile = MediaResource & { recommend: number };

/** The files of a moment as `MediaResource`s. */
export const filesOf = ({ actionMedia }: Pick<ArchiveActivity, 'actionMedia'>): MomentFile[] =>
  (actionMedia ?? []).map(({ type, url, size = 0, cover = '', recommend = 0 }) => ({
    resourceType: type,
    url,
    fileSize: size,
    cover,
    recommend,
  }));

export const picturesOf = (moment: Pick<ArchiveActivity, 'actionMedia'>) =>
  filesOf(moment).filter(({ resourceType }) => resourceType === 1);

/** The pictures that show the archive's child, or all where none does. */
export function suggested<Picture extends { recommend: number }>(pictures: Picture[]) {
  const own = pictures.filter(({ recommend }) => recommend === 1);
  return own.length > 0 ? own : pictures;
}
