import type { FeatureStack } from '#/components/navigation/featureStack';
import { AIStack } from '#/screens/ai/AIStack';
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
import { ContractStack } from '#/screens/contract/ContractStack';
import { DiscoverStack } from '#/screens/discover/DiscoverStack';
import { DrinkWaterStack } from '#/screens/drinkWater/DrinkWaterStack';
import { EntrustStack } from '#/screens/entrust/EntrustStack';
import { ExampleStack } from '#/screens/example/ExampleStack';
import { FaceStack } from '#/screens/face/FaceStack';
import { AlbumStack } from '#/screens/faceAlbum/AlbumStack';
import { FormStack } from '#/screens/form/FormStack';
import { GrowthArchivesStack } from '#/screens/growthArchives/GrowthArchivesStack';
import { HardwareStack } from '#/screens/hardware/HardwareStack';
import { ListeningStack } from '#/screens/listening/ListeningStack';
import { ManagementStack } from '#/screens/management/ManagementStack';
import { MedicineStack } from '#/screens/medicine/MedicineStack';
import { MeetStack } from '#/screens/meet/MeetStack';
import { MemberStack } from '#/screens/member/MemberStack';
import { NoticeStack } from '#/screens/notice/NoticeStack';
import { ActivityStack } from '#/screens/point/ActivityStack';
import { PointStack } from '#/screens/point/PointStack';
import { RecipeStack } from '#/screens/recipe/RecipeStack';
import { TavrelStack } from '#/screens/tavrelBaby/TavrelStack';
import { WalletStack } from '#/screens/wallet/WalletStack';
import { WeeklyPlanStack } from '#/screens/weeklyPlan/WeeklyPlanStack';
import { WorkflowStack } from '#/screens/workflow/WorkflowStack';

/**
 * Every feature, by the name that deep links use. Each is a function, so that a feature's files are evaluated only when its
 * stack opens.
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
  TavrelStack: () => TavrelStack,
  GrowthArchivesStack: () => GrowthArchivesStack,
  HardwareStack: () => HardwareStack,
  ContractStack: () => ContractStack,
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
  AIStack: () => AIStack,
  MeetStack: () => MeetStack,
  ListeningStack: () => ListeningStack,
  ExampleStack: () => ExampleStack,
} satisfies Record<string, () => FeatureStack>;

/** The stack that a link names, or the first one if there is no such stack. */
export const stackOf = (link = ''): StackName =>
  Object.keys(stacks).includes(link) ? (link as StackName) : 'AttendanceTab';

type StackName = keyof typeof stacks;
