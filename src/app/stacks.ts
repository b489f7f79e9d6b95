import { type FeatureStack, featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import { ApprovalStack } from '#/screens/approval/ApprovalStack';
import { AttendanceStack } from '#/screens/attendance/AttendanceStack';
import { AttendanceTab } from '#/screens/attendance/AttendanceTab';
import { BabyTaskStack } from '#/screens/babyTask/BabyTaskStack';
import { BookStack } from '#/screens/book/BookStack';
import { CheckUpStack } from '#/screens/checkUp/CheckUpStack';
import { FriendsStack } from '#/screens/circleOfFriends/FriendsStack';
import { CommBookStack } from '#/screens/commBook/CommBookStack';
import { CommonStack } from '#/screens/common/CommonStack';
import { ContactStack } from '#/screens/contactList/ContactStack';
import { DiscoverStack } from '#/screens/discover/DiscoverStack';
import { DrinkWaterStack } from '#/screens/drinkWater/DrinkWaterStack';
import { EntrustStack } from '#/screens/entrust/EntrustStack';
import { ExampleStack } from '#/screens/example/ExampleStack';
import { FaceStack } from '#/screens/face/FaceStack';
import { AlbumStack } from '#/screens/faceAlbum/AlbumStack';
import { FormStack } from '#/screens/form/FormStack';
import { GrowthArchivesStack } from '#/screens/growthArchives/GrowthArchivesStack';
import { ManagementStack } from '#/screens/management/ManagementStack';
import { MedicineStack } from '#/screens/medicine/MedicineStack';
import { MemberStack } from '#/screens/member/MemberStack';
import { NoticeStack } from '#/screens/notice/NoticeStack';
import { ActivityStack } from '#/screens/point/ActivityStack';
import { PointStack } from '#/screens/point/PointStack';
import { RecipeStack } from '#/screens/recipe/RecipeStack';
import { WalletStack } from '#/screens/wallet/WalletStack';
import { WeeklyPlanStack } from '#/screens/weeklyPlan/WeeklyPlanStack';
import { WorkflowStack } from '#/screens/workflow/WorkflowStack';
import type { PlannedStacks } from './plannedStacks';

/**
 * Every feature, by the name that deep links use. Each stands in a function: a feature's files are evaluated when its
 * stack opens. A feature that is built takes its stack out of `PlannedStacks`, too: its own table tells its screens then.
 */
export const stacks = {
  AttendanceTab: () => AttendanceTab,
  AttendanceStack: () => AttendanceStack,
  CommonStack: () => CommonStack,
  NoticeStack: () => NoticeStack,
  ContactStack: () => ContactStack,
  FaceStack: () => FaceStack,
  ApprovalStack: () => ApprovalStack,
  ManagementStack: () => ManagementStack,
  RecipeStack: () => RecipeStack,
  FriendsStack: () => FriendsStack,
  TavrelStack: planned('视频服务'),
  GrowthArchivesStack: () => GrowthArchivesStack,
  HardwareStack: planned('设备商城'),
  ContractStack: planned('合同'),
  WorkflowStack: () => WorkflowStack,
  WalletStack: () => WalletStack,
  PointStack: () => PointStack,
  MemberStack: () => MemberStack,
  ActivityStack: () => ActivityStack,
  BabyTaskStack: () => BabyTaskStack,
  MedicineStack: () => MedicineStack,
  CommBookStack: () => CommBookStack,
  FormStack: () => FormStack,
  DiscoverStack: () => DiscoverStack,
  WeeklyPlanStack: () => WeeklyPlanStack,
  CheckUpStack: () => CheckUpStack,
  BookStack: () => BookStack,
  DrinkWaterStack: () => DrinkWaterStack,
  AlbumStack: () => AlbumStack,
  EntrustStack: () => EntrustStack,
  AIStack: planned('AI助手'),
  MeetStack: planned('会议纪要'),
  ListeningStack: planned('倾听记录'),
  ExampleStack: () => ExampleStack,
} satisfies Record<keyof PlannedStacks, () => Planned> & Record<string, () => FeatureStack>;

/** The stack that a link names; the first one where it names none. */
export const stackOf = (link = ''): StackName =>
  Object.keys(stacks).includes(link) ? (link as StackName) : 'AttendanceTab';

type StackName = keyof typeof stacks;
type Planned = FeatureStack<{ NotBuiltScreen: object }>;

function planned(title: string) {
  let stack: Planned | undefined;
  return () => {
    stack ??= featureStack({ title, screens: { NotBuiltScreen: { screen: notBuilt } } });
    return stack;
  };
}
