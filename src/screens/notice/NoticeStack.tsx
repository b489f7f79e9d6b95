import { featureStack } from '../../components/featureStack';
import { NotBuiltScreen } from '../../components/NotBuiltScreen';

/** The school's notices. Staff land on the first screen, parents on the second. */
export const NoticeStack = featureStack({
  screens: {
    TeacherIndexScreen: { title: '校园通知', screen: () => NotBuiltScreen },
    ParentIndexScreen: { title: '校园通知', screen: () => NotBuiltScreen },
    NoticeCreateScreen: { title: '发布通知', screen: () => NotBuiltScreen },
    NoticeDetailScreen: { title: '通知详情', screen: () => NotBuiltScreen },
    NoticePreviewScreen: { title: '通知预览', screen: () => NotBuiltScreen },
    TemplateIndexScreen: { title: '通知模板', screen: () => NotBuiltScreen },
    TemplateDetailScreen: { title: '模板详情', screen: () => NotBuiltScreen },
    NoticeSearchScreen: { title: '搜索', screen: () => NotBuiltScreen, options: { headerShown: false } },
    MusicIndexScreen: { title: '全部音乐', screen: () => NotBuiltScreen },
    StatisticsScreen: { title: '通知统计', screen: () => NotBuiltScreen },
    StatisticsUserScreen: { title: '通知统计', screen: () => NotBuiltScreen },
    ScopeScreen: { title: '谁能看见', screen: () => NotBuiltScreen },
    SignatureScreen: { title: '请签本人姓名', screen: () => NotBuiltScreen },
  },
});
