import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { checkInRoutes } from './checkIns.ts';
import { taskCommentRoutes } from './comments.ts';
import { taskLibraryRoutes } from './library.ts';
import { publishingRoutes } from './publishing.ts';
import { taskStatisticRoutes } from './statistics.ts';
import { babyTaskRoutes } from './tasks.ts';

export const babyTask: Feature = {
  home: [
    { title: '亲子任务', icon: 'teddy-bear', link: stackLink('BabyTaskStack'), for: 'parent' },
    { title: '亲子任务', icon: 'teddy-bear', link: stackLink('BabyTaskStack', 'TeacherIndexScreen'), for: 'teacher' },
  ],
  walk: {
    BabyTaskStack: {
      ClassRankScreen: { as: 'parent', params: { taskId: 10101 } },
      MySubmitListScreen: { as: 'parent', params: { taskId: 10101 } },
      ParentIndexScreen: { as: 'parent' },
      ParentSubmitScreen: { as: 'parent', params: { clockinId: 511034 } },
      SearchTaskScreen: { steps: [{ type: '阅读' }] },
      SearchTemplateScreen: { steps: [{ type: '阅读' }] },
      SubmitDetailScreen: { as: 'parent', params: { clockinId: 511030 } },
      SubmitListScreen: { as: 'parent', params: { taskId: 10101 } },
      TaskDetailScreen: { params: { taskId: 10102 } },
      TaskStatisticScreen: { params: { taskId: 20101, startDays: 8.4, needClockinNum: 7 } },
      TemplateDetailScreen: { params: { id: 2 } },
    },
  },
  api: [checkInRoutes, taskCommentRoutes, taskLibraryRoutes, publishingRoutes, taskStatisticRoutes, babyTaskRoutes],
};
