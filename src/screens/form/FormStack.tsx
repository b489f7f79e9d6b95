import { formImages } from '#/assets/images/form';
import { featureStack } from '#/components/navigation/featureStack';
import { featureTabs } from '#/components/navigation/featureTabs';
import { notBuilt } from '#/components/navigation/notBuilt';
import { tabPicture } from '#/components/navigation/tabPicture';
import { hasPermission } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';

const HomeTabStack = featureTabs({
  tabs: {
    PendingSubmitScreen: {
      label: '提交',
      title: '校园台账',
      icon: tabPicture(formImages, 'tab1'),
      screen: notBuilt,
    },
    SubmitListScreen: { label: '已提交', icon: tabPicture(formImages, 'tab2'), screen: notBuilt },
    StatisticsScreen: {
      label: '统计',
      icon: tabPicture(formImages, 'tab3'),
      screen: notBuilt,
      isShown: () => hasPermission('custom_form_statistic'),
    },
    FormManageScreen: {
      label: '管理',
      icon: tabPicture(formImages, 'tab4'),
      screen: notBuilt,
      isShown: () => hasPermission('custom_form_manage'),
    },
  },
});

type Form = { instanceId: Id; instanceName: string; iconUrl: string };

/** Forms that the school designs, and its people fill in. */
export const FormStack = featureStack({
  title: '校园台账',
  screens: {
    HomeTabStack: { screen: () => HomeTabStack },
    TemplateScreen: { title: '模板库', screen: notBuilt },
    /** Edits a form, or begins one from a template or blank. */
    FormDesignScreen: {
      title: '创建台账',
      screen: notBuilt<{ instanceId: Id; templateId: Id }>,
      options: { headerShown: false },
    },
    /** `status` is 1 while the form is in use. */
    FormDetailScreen: { title: '台账预览', screen: notBuilt<Form & { status: number }> },
    /** Changes what was handed in where a `submitId` is given. */
    SubmitScreen: { title: '提交台账', screen: notBuilt<{ instanceId: Id; submitId: Id }> },
    /** With `isPreview` it can't be changed. */
    SubmitDetailScreen: {
      title: '提交详情',
      screen: notBuilt<{ instanceId: Id; instanceName: string; submitId: Id; isPreview: boolean }>,
    },
    /** `submitTime` is in seconds. */
    SubmitSuccessScreen: {
      title: '提交成功',
      screen: notBuilt<{ instanceId: Id; instanceName: string; submitTime: number }>,
    },
    /** Everybody's where no `userId` is given. */
    SubmitRecordScreen: { title: '提交记录', screen: notBuilt<{ instanceId: Id; userId: Id }> },
    ShareScreen: { title: '分享', screen: notBuilt<Form> },
  },
});
