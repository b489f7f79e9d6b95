import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { itemRoutes } from './items.ts';
import { periodRoutes } from './periods.ts';
import { reviewRoutes } from './reviews.ts';

export const commBook: Feature = {
  home: [
    { title: '家园联系册', icon: 'love-letter', link: stackLink('CommBookStack'), for: 'teacher' },
    { title: '家园联系册', icon: 'love-letter', link: stackLink('CommBookStack', 'ParentIndexScreen'), for: 'parent' },
  ],
  walk: {
    CommBookStack: {
      AddCommBookScreen: { params: { classId: 101 } },
      AddCommentTermScreen: { from: 'SetupInSchoolOrHomeScreen', steps: ['移除愿意涂涂画画', '添加点评项'] },
      CommBookDetailScreen: { params: { periodId: 10101 } },
      CommBookListScreen: { params: { classId: 101 } },
      CommentBatchEditScreen: { from: 'CommBookDetailScreen', steps: ['全选', '批量点评'] },
      CommentDetailScreen: { params: { periodId: 10101, studentId: 511 } },
      CommentEditScreen: { as: 'parent', params: { periodId: 10101, studentId: 511, initialPage: 1 } },
      CommentTemplateScreen: { from: 'CommBookDetailScreen', steps: ['去点评', '评语模版'] },
      CreateCustomCommentTermScreen: { from: 'AddCommentTermScreen', steps: ['新增点评模版'] },
      ParentIndexScreen: { as: 'parent' },
      SetUpDetailScreen: { params: { grade_id: 100 } },
      SetupInSchoolOrHomeScreen: { params: { grade_id: 100, behaveType: 1 } },
      TeacherIndexScreen: { as: 'principal' },
    },
  },
  api: [periodRoutes, itemRoutes, reviewRoutes],
};
