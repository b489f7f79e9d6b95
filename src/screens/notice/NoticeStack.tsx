import { featureStack } from '#/components/navigation/featureStack';
import { prefetchPaging } from '#/components/requests/usePaging';
import { prefetchRequest } from '#/components/requests/useRequest';
import { isTrue, notByLink } from '#/utils/links';
import { NoticeDetailScreen } from './detail/NoticeDetailScreen';
import { SignatureScreen } from './detail/SignatureScreen';
import { NoticeCreateScreen } from './editor/NoticeCreateScreen';
import { NoticeSearchScreen } from './list/NoticeSearchScreen';
import { ParentIndexScreen } from './list/ParentIndexScreen';
import { TeacherIndexScreen } from './list/TeacherIndexScreen';
import { MusicIndexScreen } from './music/MusicIndexScreen';
import { NoticePreviewScreen } from './preview/NoticePreviewScreen';
import { noticeDetail, noticeList } from './requests/notices';
import { ScopeScreen } from './scope/ScopeScreen';
import { StatisticsScreen } from './statistics/StatisticsScreen';
import { StatisticsUserScreen } from './statistics/StatisticsUserScreen';
import { TemplateDetailScreen } from './templates/TemplateDetailScreen';
import { TemplateIndexScreen } from './templates/TemplateIndexScreen';

/** The school's notices. Staff start on the first screen, parents on the second. */
export const NoticeStack = featureStack({
  screens: {
    TeacherIndexScreen: { title: '校园通知', screen: () => TeacherIndexScreen },
    ParentIndexScreen: {
      title: '校园通知',
      screen: () => ParentIndexScreen,
      prefetch: () => prefetchPaging(noticeList, (page) => [{ ...page, classIds: [] }]),
    },
    NoticeCreateScreen: {
      title: '发布通知',
      screen: () => NoticeCreateScreen,
      parse: { type: Number, templateData: notByLink },
    },
    NoticeDetailScreen: {
      title: '通知详情',
      screen: () => NoticeDetailScreen,
      parse: { isApproval: isTrue },
      prefetch: ({ noticeId = '' }) => prefetchRequest(noticeDetail, [noticeId]),
    },
    NoticePreviewScreen: { title: '通知预览', screen: () => NoticePreviewScreen, byLink: 'bare' },
    TemplateIndexScreen: { title: '通知模板', screen: () => TemplateIndexScreen, isPublic: true },
    TemplateDetailScreen: { title: '模板详情', screen: () => TemplateDetailScreen, isPublic: true },
    NoticeSearchScreen: { title: '搜索', screen: () => NoticeSearchScreen, options: { headerShown: false } },
    MusicIndexScreen: { title: '全部音乐', screen: () => MusicIndexScreen },
    StatisticsScreen: { title: '通知统计', screen: () => StatisticsScreen, parse: { isSign: Number } },
    StatisticsUserScreen: {
      title: '通知统计',
      screen: () => StatisticsUserScreen,
      parse: { isSign: Number, className: notByLink, staffName: notByLink },
    },
    ScopeScreen: { title: '谁能看见', screen: () => ScopeScreen, byLink: 'bare' },
    // No back gesture: a stroke that begins at the edge of the phone must not close the screen.
    SignatureScreen: {
      title: '请签本人姓名',
      screen: () => SignatureScreen,
      parse: { signedText: notByLink },
      options: { gestureEnabled: false },
    },
  },
});
