import type { MediaResource } from '#/components/media/mediaResource';
import type { MomentFile } from '#/components/moments/momentFiles';

const MOST = 9;

/** How many files a record still takes. */
export const roomIn = (held: readonly MediaResource[]) => Math.max(MOST - held.length, 0);

/** A moment's pictures for a record: those that show its child are chosen at first, as many as it has room for. */
export function choosable(pictures: readonly MomentFile[], held: readonly MediaResource[]) {
  const isHeld = ({ url }: MomentFile) => held.some((file) => file.url === url);
  const first = pictures.filter((picture) => picture.recommend === 1 && !isHeld(picture)).slice(0, roomIn(held));
  return pictures.map((picture) => ({
    ...picture,
    isSelect: isHeld(picture),
    defaultChecked: first.includes(picture),
  }));
}
