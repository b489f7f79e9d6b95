import { stackLink } from '../../../../src/utils/links.ts';
import { route } from '../../core/router.ts';
import type { Feature } from '../../feature.ts';
import { devices } from '../../school/devices.ts';
import { childPage, classPage, closedPage } from './site/pages.ts';

export const checkUp: Feature = {
  home: [
    { title: '晨检', icon: 'thermometer', link: stackLink('CheckUpStack'), for: 'teacher' },
    {
      title: '晨检',
      icon: 'thermometer',
      link: stackLink('CheckUpStack', 'IndexScreen', { type: '2' }),
      for: 'parent',
    },
  ],
  api: [
    [
      route('get', '/app/v1/checkBody/binds', ({ world }) => ({
        is_bind: devices(world).has('check-up station') ? 1 : 0,
      })),
    ],
  ],
  pages: {
    '/checkup': ({ world, user }) => classPage(world, user),
    '/checkup/studentDetail': ({ world, user }) => childPage(world, user),
    '/checkup/noOpen': ({ world }) => closedPage(world),
  },
};
