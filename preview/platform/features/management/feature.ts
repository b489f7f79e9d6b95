import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { managementRoutes } from './settings.ts';

export const management: Feature = {
  home: [{ title: '业务设置', icon: 'gear', link: stackLink('ManagementStack'), for: 'teacher' }],
  api: [managementRoutes],
};
