import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { isTrue, notByLink } from '#/utils/links';
import { ParentIndexScreen } from './home/ParentIndexScreen';
import { TeacherIndexScreen } from './home/TeacherIndexScreen';
import { AddCommBookScreen } from './periods/AddCommBookScreen';
import { CommBookListScreen } from './periods/CommBookListScreen';
import { HelpScreen } from './periods/HelpScreen';
import { getSemesterList } from './requests/periods';
import { CommentBatchEditScreen } from './review/CommentBatchEditScreen';
import { CommentDetailScreen } from './review/CommentDetailScreen';
import { CommentEditScreen } from './review/CommentEditScreen';
import { CommentTemplateScreen } from './review/CommentTemplateScreen';
import { prefetchReview } from './review/useReviewPage';
import { AddCommentTermScreen } from './settings/AddCommentTermScreen';
import { CreateCustomCommentTermScreen } from './settings/CreateCustomCommentTermScreen';
import { SetUpDetailScreen } from './settings/SetUpDetailScreen';
import { SetUpListScreen } from './settings/SetUpListScreen';
import { SetupInSchoolOrHomeScreen } from './settings/SetupInSchoolOrHomeScreen';
import { CommBookDetailScreen } from './states/CommBookDetailScreen';

const prefetchTerms = () => prefetchRequest(getSemesterList, []);

/** What teachers write to families about each child, period by period, and what the families answer. */
export const CommBookStack = featureStack({
  screens: {
    TeacherIndexScreen: { title: '家园联系册', screen: () => TeacherIndexScreen, prefetch: prefetchTerms },
    SetUpListScreen: { title: '家园联系册设置', screen: () => SetUpListScreen },
    SetUpDetailScreen: {
      title: '家园联系册设置',
      screen: () => SetUpDetailScreen,
      parse: { grade_name: notByLink },
    },
    SetupInSchoolOrHomeScreen: {
      title: '在园表现设置',
      screen: () => SetupInSchoolOrHomeScreen,
      parse: { behaveType: Number },
    },
    AddCommentTermScreen: { title: '添加点评项', screen: () => AddCommentTermScreen, byLink: 'never' },
    CreateCustomCommentTermScreen: {
      title: '添加自定义点评项',
      screen: () => CreateCustomCommentTermScreen,
      byLink: 'never',
    },
    CommBookListScreen: { title: '家园联系册', screen: () => CommBookListScreen, parse: { className: notByLink } },
    AddCommBookScreen: { title: '新建家园联系册', screen: () => AddCommBookScreen },
    HelpScreen: { title: '家园联系册使用说明', screen: () => HelpScreen },
    /** `name` is the period's. */
    CommBookDetailScreen: { title: '家园联系册', screen: () => CommBookDetailScreen },
    CommentEditScreen: {
      title: '宝贝点评',
      screen: () => CommentEditScreen,
      parse: { studentName: notByLink, isEdit: isTrue, initialPage: Number },
    },
    CommentBatchEditScreen: { title: '宝贝点评', screen: () => CommentBatchEditScreen, byLink: 'never' },
    CommentDetailScreen: {
      title: '宝贝点评',
      screen: () => CommentDetailScreen,
      parse: { studentName: notByLink, initialPage: Number },
      prefetch: prefetchReview,
    },
    CommentTemplateScreen: { title: '评语模版', screen: () => CommentTemplateScreen, byLink: 'never' },
    ParentIndexScreen: { title: '家园联系册', screen: () => ParentIndexScreen, prefetch: prefetchTerms },
  },
});
