import { workflowImages } from '#/assets/images/workflow';
import { featureStack } from '#/components/navigation/featureStack';
import { featureTabs } from '#/components/navigation/featureTabs';
import { notBuilt } from '#/components/navigation/notBuilt';
import { tabPicture } from '#/components/navigation/tabPicture';
import { hasPermission } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';

const HomeTabStack = featureTabs({
  tabs: {
    SubmitIndexScreen: { label: '发起审批', icon: tabPicture(workflowImages, 'tab1'), screen: notBuilt },
    /** 0 to do, 1 done, 2 copied to me, 3 my own. */
    ApprovalCenterScreen: {
      label: '审批中心',
      icon: tabPicture(workflowImages, 'tab2'),
      screen: notBuilt<{ activeTab: number }>,
      parse: { activeTab: Number },
    },
    ApprovalManageScreen: {
      label: '审批管理',
      icon: tabPicture(workflowImages, 'tab3'),
      screen: notBuilt,
      isShown: () => hasPermission('approval_mgr'),
    },
  },
});

/** The school's approvals: applying, deciding, and the models for both. */
export const WorkflowStack = featureStack({
  title: '审批',
  screens: {
    HomeTabStack: { screen: () => HomeTabStack },
    ApprovalTemplateScreen: { title: '模板库', screen: notBuilt },
    /** Edits a model, or begins one from a template or blank. */
    ApprovalDesignScreen: {
      title: '创建审批',
      screen: notBuilt<{ modelId: Id; templateId: Id }>,
      options: { headerShown: false },
    },
    /** `status` is 1 while the model is in use. */
    ApprovalDetailScreen: { title: '审批详情', screen: notBuilt<{ modelId: Id; status: number }> },
    SubmitScreen: { title: '发起申请', screen: notBuilt<{ modelId: Id; title: string }> },
    /** `type` is the list it comes from: 1 to do, 2 done, 3 copied to me, 4 my own. */
    SubmitDetailScreen: {
      title: '申请详情',
      screen: notBuilt<{ instanceId: Id; taskId: Id; type: number }>,
      parse: { type: Number },
    },
    ApprovalScreen: {
      title: '审批',
      screen: notBuilt<{
        instanceId: Id;
        taskId: Id;
        type: 'agree' | 'reject';
        title: string;
        isSignature: boolean;
        nodeType: string;
      }>,
    },
    BusinessProcessScreen: { title: '业务流程配置', screen: notBuilt<{ modelId: Id }> },
  },
});
