/*
 * Describes the approval feature to the preview: its entry on the home screen, the visits to its
 * screens, the API routes and the web pages.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { applicationRoutes } from './applications.ts';
import { modelRoutes } from './models.ts';
import { workflowPages } from './site/pages.ts';

/**
 * The ids in the walk have to exist in the seeded data. Instance 5110 is staff 511 times 10 plus
 * index 0, and task 511000 is 5110 times 100 plus place 0, the applicant's own task.
 */
export const workflow: Feature = {
  home: [{ title: '审批', icon: 'memo', link: stackLink('WorkflowStack'), for: 'teacher' }],
  walk: {
    WorkflowStack: {
      ApprovalScreen: { from: 'ApprovalCenterScreen', steps: ['张雨婷的采购申请', '同意'] },
      ApprovalCenterScreen: { as: 'director' },
      ApprovalDesignScreen: { as: 'principal', params: { modelId: 1 } },
      ApprovalDetailScreen: { as: 'principal', params: { modelId: 1, status: 1 } },
      ApprovalManageScreen: { as: 'principal' },
      ApprovalTemplateScreen: { as: 'principal' },
      BusinessProcessScreen: { as: 'principal', params: { modelId: 901 } },
      HomeTabStack: { as: 'principal' },
      SubmitDetailScreen: { params: { instanceId: 5110, taskId: 511000, type: 4 } },
      SubmitScreen: { params: { modelId: 1, title: '采购申请' } },
    },
  },
  api: [applicationRoutes, modelRoutes],
  pages: workflowPages,
};
