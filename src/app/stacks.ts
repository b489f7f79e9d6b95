import { type FeatureStack, featureStack } from '#/components/navigation/featureStack';
import { NotBuiltScreen } from '#/components/navigation/NotBuiltScreen';
import { CommonStack } from '#/screens/common/CommonStack';
import { EntrustStack } from '#/screens/entrust/EntrustStack';
import { ExampleStack } from '#/screens/example/ExampleStack';
import { NoticeStack } from '#/screens/notice/NoticeStack';
import { WeeklyPlanStack } from '#/screens/weeklyPlan/WeeklyPlanStack';
import type { PlannedStacks } from './plannedStacks';

/**
 * Every feature, by the name that deep links use. Each stands in a function: a feature's files are evaluated when its
 * stack opens. A feature that is built takes its stack out of `PlannedStacks`, too: its own table tells its screens then.
 */
export const stacks = {
  AttendanceTab: notBuilt('考勤'),
  AttendanceStack: notBuilt('考勤'),
  CommonStack: () => CommonStack,
  NoticeStack: () => NoticeStack,
  ContactStack: notBuilt('通讯录'),
  FaceStack: notBuilt('人脸录入'),
  ApprovalStack: notBuilt('待审核'),
  ManagementStack: notBuilt('业务设置'),
  RecipeStack: notBuilt('校园食谱'),
  FriendsStack: notBuilt('亲友团'),
  TavrelStack: notBuilt('视频服务'),
  GrowthArchivesStack: notBuilt('成长档案'),
  HardwareStack: notBuilt('设备商城'),
  ContractStack: notBuilt('合同'),
  WorkflowStack: notBuilt('审批'),
  WalletStack: notBuilt('校园钱包'),
  PointStack: notBuilt('小红花'),
  MemberStack: notBuilt('会员中心'),
  ActivityStack: notBuilt('小红花活动'),
  BabyTaskStack: notBuilt('亲子任务'),
  MedicineStack: notBuilt('喂药委托'),
  CommBookStack: notBuilt('家园联系册'),
  FormStack: notBuilt('自定义表单'),
  DiscoverStack: notBuilt('发现'),
  WeeklyPlanStack: () => WeeklyPlanStack,
  CheckUpStack: notBuilt('晨检'),
  BookStack: notBuilt('绘本馆'),
  DrinkWaterStack: notBuilt('饮水'),
  AlbumStack: notBuilt('在园时光'),
  EntrustStack: () => EntrustStack,
  AIStack: notBuilt('AI助手'),
  MeetStack: notBuilt('会议纪要'),
  ListeningStack: notBuilt('倾听记录'),
  ExampleStack: () => ExampleStack,
} satisfies Record<keyof PlannedStacks, () => NotBuilt> & Record<string, () => FeatureStack>;

/** The stack that a link names; the first one where it names none. */
export const stackOf = (link = ''): StackName => (link in stacks ? (link as StackName) : 'AttendanceTab');

type StackName = keyof typeof stacks;
type NotBuilt = FeatureStack<{ NotBuiltScreen: object }>;

function notBuilt(title: string) {
  let stack: NotBuilt | undefined;
  return () => {
    stack ??= featureStack({ title, screens: { NotBuiltScreen: { screen: () => NotBuiltScreen } } });
    return stack;
  };
}
