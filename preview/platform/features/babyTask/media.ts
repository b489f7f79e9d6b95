import { list, number, oneOf, optional, record, text } from '../../core/fields.ts';
import type { World } from '../../core/world.ts';
import type { Media } from './records.ts';

/** The files that come with a task or a check-in. */
export const mediaField = optional(
  list(
    '附件',
    record({
      resourceType: oneOf('附件类型', [1, 2, 3]),
      url: text('附件'),
      fileSize: optional(number('附件大小', 0), 0),
    }),
  ),
  [],
);

/** A file as it is sent to the app. A film gets the address of its cover, which the store or the media host provides. */
export function describeMedia(world: World, media: Media) {
  if (media.resourceType !== 2) return media;
  const isStored = media.url.startsWith(world.storeUrl);
  return { ...media, cover: media.url + (isStored ? '?x-tos-process=video/snapshot,t_1000,f_jpg' : '/') };
}
