import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { robotPages, robotRoutes } from './robots.ts';

export const ai: Feature = {
  home: [{ title: 'AI助手', icon: 'robot', link: stackLink('AIStack'), for: 'teacher' }],
  api: [robotRoutes],
  openPages: robotPages,
};
