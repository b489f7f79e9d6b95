import type { MediaResource } from '#/components/media/mediaResource';
import type { MomentFile } from '#/components/moments/momentFiles';

const MOST = 9;

/** How many more files a record can contain. */
export const roomIn = (held: readonly MediaResource[]) => Math.max(MOST - held.length, 0);

/** A moment's pictures to choose from. Those that show the child are selected at first, as many as the record has room for. */
export function choosable(pictures: readonly MomentFile[], held: readonly MediaResource[]) {
  const isHeld = ({ url }: MomentFile) => held.some((file) => file.url === url);
  const first = pictures.filter((picture) => picture.recommend === 1 && !isHeld(picture)).slice(0, roomIn(held));
  return pictures.map((picture) => ({
    ...picture,
    isSelect: isHeld(picture),
    defaultChecked: first.includes(picture),
  }));
}
