import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const ai: Feature = {
  home: [{ title: 'AI助手', icon: 'robot', link: stackLink('AIStack'), for: 'teacher' }],
};
