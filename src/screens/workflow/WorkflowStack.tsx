import { workflowImages } from '#/assets/images/workflow';
import { featureStack } from '#/components/navigation/featureStack';
import { featureTabs } from '#/components/navigation/featureTabs';
import { tabPicture } from '#/components/navigation/tabPicture';
import { prefetchRequest } from '#/components/requests/useRequest';
import { hasPermission } from '#/services/host';
import { asGuess } from '#/utils/links';
import { SubmitDetailScreen } from './applications/SubmitDetailScreen';
import { SubmitIndexScreen } from './applications/SubmitIndexScreen';
import { SubmitScreen } from './applications/SubmitScreen';
import { ApprovalCenterScreen } from './center/ApprovalCenterScreen';
import { ApprovalScreen } from './decision/ApprovalScreen';
import { ApprovalDesignScreen } from './models/ApprovalDesignScreen';
import { ApprovalDetailScreen } from './models/ApprovalDetailScreen';
import { ApprovalManageScreen } from './models/ApprovalManageScreen';
import { ApprovalTemplateScreen } from './models/ApprovalTemplateScreen';
import { BusinessProcessScreen } from './models/BusinessProcessScreen';
import { getMyApproval } from './requests/models';

const HomeTabStack = featureTabs({
  first: 'SubmitIndexScreen',
  tabs: {
    SubmitIndexScreen: {
      label: '发起审批',
      icon: tabPicture(workflowImages, 'tab1'),
      screen: () => SubmitIndexScreen,
      prefetch: () => prefetchRequest(getMyApproval, []),
    },
    ApprovalCenterScreen: {
      label: '审批中心',
      icon: tabPicture(workflowImages, 'tab2'),
      screen: () => ApprovalCenterScreen,
      parse: { activeTab: Number },
    },
    ApprovalManageScreen: {
      label: '审批管理',
      icon: tabPicture(workflowImages, 'tab3'),
      screen: () => ApprovalManageScreen,
      isShown: () => hasPermission('approval_mgr'),
    },
  },
});

/** The school's approvals: applying, deciding, and the models for both. */
export const WorkflowStack = featureStack({
  title: '审批',
  screens: {
    HomeTabStack: { screen: () => HomeTabStack, prefetch: HomeTabStack.prefetch },
    ApprovalTemplateScreen: { title: '模板库', screen: () => ApprovalTemplateScreen },
    ApprovalDesignScreen: {
      title: '创建审批',
      screen: () => ApprovalDesignScreen,
      // The page's own back button asks about unsaved changes; a swipe back would lose them.
      options: { headerShown: false, gestureEnabled: false },
    },
    ApprovalDetailScreen: { title: '审批详情', screen: () => ApprovalDetailScreen, parse: { status: Number } },
    SubmitScreen: { title: '发起申请', screen: () => SubmitScreen, parse: { title: asGuess } },
    SubmitDetailScreen: { title: '申请详情', screen: () => SubmitDetailScreen, parse: { type: Number } },
    ApprovalScreen: {
      title: '审批',
      screen: () => ApprovalScreen,
      byLink: 'never',
      // A stroke of the signature that begins at the edge of the phone must not close the screen.
      options: { gestureEnabled: false },
    },
    BusinessProcessScreen: { title: '业务流程配置', screen: () => BusinessProcessScreen },
  },
});
