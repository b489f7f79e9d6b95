import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { approvalRoutes } from './inbox.ts';

export const approval: Feature = {
  home: [{ title: '待审核', icon: 'inbox-tray', link: stackLink('ApprovalStack'), for: 'teacher' }],
  walk: {
    ApprovalStack: {
      TeacherIndexScreen: { as: 'principal', params: { type: '6' } },
    },
  },
  api: [approvalRoutes],
};
