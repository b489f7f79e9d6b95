import type { MediaResource } from '#/components/media/mediaResource';
import type { MomentMedia } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';

/** Removes the query, which asks the media host for a size and a format. */
const withoutQuery = (address?: string | null) => address?.split('?')[0] ?? '';

/** The URLs of a moment's pictures, without duplicates. */
export const picturesIn = (media: readonly MomentMedia[]) => [
  ...new Set(media.filter(({ type, url }) => type === 1 && url).map(({ url }) => withoutQuery(url))),
];

/** The files to add to the archives: the chosen pictures or, if the moment has none, its recordings, otherwise its films. */
export function importedMedia(media: readonly MomentMedia[], pictures: readonly string[], momentId: Id) {
  const file = (resourceType: number, url: string, cover = ''): MediaResource => ({
    resourceType,
    url,
    fileSize: 0,
    cover,
    sourceId: momentId,
  });
  if (pictures.length > 0) return pictures.map((url) => file(1, url));
  const voices = media.filter(({ type }) => type === 3);
  if (voices.length > 0) return voices.map(({ audioUrl }) => file(3, withoutQuery(audioUrl)));
  return media
    .filter(({ type }) => type === 2)
    .map(({ url, cover }) => file(2, withoutQuery(url), withoutQuery(cover)));
}
