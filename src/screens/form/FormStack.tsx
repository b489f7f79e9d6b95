import { formImages } from '#/assets/images/form';
import { featureStack } from '#/components/navigation/featureStack';
import { featureTabs } from '#/components/navigation/featureTabs';
import { tabPicture } from '#/components/navigation/tabPicture';
import { prefetchRequest } from '#/components/requests/useRequest';
import { hasPermission } from '#/services/host';
import { isTrue } from '#/utils/links';
import { FormDesignScreen } from './design/FormDesignScreen';
import { FormDetailScreen } from './design/FormDetailScreen';
import { FormManageScreen } from './design/FormManageScreen';
import { ShareScreen } from './design/ShareScreen';
import { TemplateScreen } from './design/TemplateScreen';
import { PendingSubmitScreen } from './fill/PendingSubmitScreen';
import { SubmitScreen } from './fill/SubmitScreen';
import { SubmitSuccessScreen } from './fill/SubmitSuccessScreen';
import { getFormInfo, getPendingSubmitList } from './requests';
import { StatisticsScreen } from './submissions/StatisticsScreen';
import { SubmitDetailScreen } from './submissions/SubmitDetailScreen';
import { SubmitListScreen } from './submissions/SubmitListScreen';
import { SubmitRecordScreen } from './submissions/SubmitRecordScreen';

const HomeTabStack = featureTabs({
  first: 'PendingSubmitScreen',
  tabs: {
    PendingSubmitScreen: {
      label: '提交',
      title: '校园台账',
      icon: tabPicture(formImages, 'tab1'),
      screen: () => PendingSubmitScreen,
      prefetch: () => prefetchRequest(getPendingSubmitList, []),
    },
    SubmitListScreen: { label: '已提交', icon: tabPicture(formImages, 'tab2'), screen: () => SubmitListScreen },
    StatisticsScreen: {
      label: '统计',
      icon: tabPicture(formImages, 'tab3'),
      screen: () => StatisticsScreen,
      isShown: () => hasPermission('custom_form_statistic'),
    },
    FormManageScreen: {
      label: '管理',
      icon: tabPicture(formImages, 'tab4'),
      screen: () => FormManageScreen,
      isShown: () => hasPermission('custom_form_manage'),
    },
  },
});

/** Forms that the school designs, and its people fill in. */
export const FormStack = featureStack({
  title: '校园台账',
  screens: {
    HomeTabStack: { screen: () => HomeTabStack, prefetch: HomeTabStack.prefetch },
    TemplateScreen: { title: '模板库', screen: () => TemplateScreen },
    FormDesignScreen: {
      title: '创建台账',
      screen: () => FormDesignScreen,
      // The page's own back button asks about unsaved changes; a swipe back would lose them.
      options: { headerShown: false, gestureEnabled: false },
    },
    FormDetailScreen: {
      title: '台账预览',
      screen: () => FormDetailScreen,
      parse: { status: Number, submitNum: Number },
    },
    SubmitScreen: {
      title: '提交台账',
      screen: () => SubmitScreen,
      prefetch: ({ instanceId = '' }) => prefetchRequest(getFormInfo, [instanceId]),
    },
    SubmitDetailScreen: {
      title: '提交详情',
      screen: () => SubmitDetailScreen,
      parse: { isPreview: isTrue },
    },
    SubmitSuccessScreen: { title: '提交成功', screen: () => SubmitSuccessScreen },
    SubmitRecordScreen: { title: '提交记录', screen: () => SubmitRecordScreen },
    ShareScreen: { title: '分享', screen: () => ShareScreen, byLink: 'never' },
  },
});
