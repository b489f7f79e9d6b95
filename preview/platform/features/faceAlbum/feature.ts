/*
 * Offers the album to parents on the home screen, names its index screen for the walk and
 * registers its routes.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { albumRoutes } from './album.ts';

export const faceAlbum: Feature = {
  home: [{ title: '在园时光', icon: 'framed-picture', link: stackLink('AlbumStack'), for: 'parent' }],
  walk: {
    AlbumStack: {
      IndexScreen: { as: 'joint' },
    },
  },
  api: [albumRoutes],
};
