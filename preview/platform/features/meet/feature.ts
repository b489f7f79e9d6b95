import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const meet: Feature = {
  home: [{ title: '会议纪要', icon: 'studio-microphone', link: stackLink('MeetStack'), for: 'teacher' }],
};
