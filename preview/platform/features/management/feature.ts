/*
 * Puts the settings tile on the teachers' home page and registers the steps to its screen and the
 * routes behind it.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { managementRoutes } from './settings.ts';

export const management: Feature = {
  home: [{ title: '业务设置', icon: 'gear', link: stackLink('ManagementStack'), for: 'teacher' }],
  walk: { ManagementStack: { SettingScreen: { from: 'IndexScreen', steps: ['扫码入班设置'] } } },
  api: [managementRoutes],
};
