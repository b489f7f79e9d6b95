import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { asGuess, notByLink } from '#/utils/links';
import { AttendanceHome } from './AttendanceTab';
import { ApplyRecordScreen } from './applications/inbox/ApplyRecordScreen';
import { ModifyResultsScreen } from './calendar/day/ModifyResultsScreen';
import { PersonalDetailsScreen } from './calendar/PersonalDetailsScreen';
import { ClassStudentCardScreen } from './cards/ClassStudentCardScreen';
import { SearchStudentScreen } from './cards/SearchStudentScreen';
import { StudentCardScreen } from './cards/StudentCardScreen';
import { EnterLeaveScreen } from './checkIn/EnterLeaveScreen';
import { FillCardCreateScreen } from './fillCard/FillCardCreateScreen';
import { FillCardDetailScreen } from './fillCard/FillCardDetailScreen';
import { LeaveCreateScreen } from './leave/LeaveCreateScreen';
import { LeaveDetailScreen } from './leave/LeaveDetailScreen';
import { detailFillCard } from './requests/fillCard';
import { leaveDetail } from './requests/leave';
import { toRole } from './requests/types';
import { DailyStatisticsScreen } from './rollCall/day/DailyStatisticsScreen';
import { SubmitRollCallScreen } from './rollCall/SubmitRollCallScreen';
import { BatchCheckInScreen } from './rollCall/selection/BatchCheckInScreen';
import { BatchLeaveScreen } from './rollCall/selection/BatchLeaveScreen';
import { MonthStatisticsScreen } from './statistics/MonthStatisticsScreen';
import { SummaryScreen } from './statistics/SummaryScreen';

/** The screens of attendance: a person's days and months, applications, roll calls, cards. */
export const AttendanceStack = featureStack({
  first: 'FillCardDetailScreen',
  title: '校园签到',
  messages: 'bottom',
  screens: {
    AttendanceTab: { title: '校园签到', screen: () => AttendanceHome, byLink: 'bare' },
    EnterLeaveScreen: { title: '宝贝出入园统计', screen: () => EnterLeaveScreen },
    /** `date` is a month. */
    MonthStatisticsScreen: {
      title: '月考勤统计',
      screen: () => MonthStatisticsScreen,
      parse: { type: toRole, classInfo: notByLink },
    },
    PersonalDetailsScreen: {
      title: '考勤月历',
      screen: () => PersonalDetailsScreen,
      parse: { userType: toRole, name: asGuess },
    },
    ModifyResultsScreen: { title: '修改考勤结果', screen: () => ModifyResultsScreen, byLink: 'never' },
    DailyStatisticsScreen: {
      title: '日考勤统计',
      screen: () => DailyStatisticsScreen,
      parse: { type: toRole, classInfo: notByLink },
    },
    BatchCheckInScreen: {
      title: '宝贝点名',
      screen: () => BatchCheckInScreen,
      parse: { roleType: toRole, classGradeVal: notByLink },
    },
    SubmitRollCallScreen: { title: '确认点名', screen: () => SubmitRollCallScreen, byLink: 'bare' },
    FillCardCreateScreen: { title: '申请补卡', screen: () => FillCardCreateScreen },
    FillCardDetailScreen: {
      title: '补卡详情',
      screen: () => FillCardDetailScreen,
      prefetch: ({ id = '' }) => prefetchRequest(detailFillCard, [{ id }]),
    },
    LeaveCreateScreen: {
      title: '请假',
      screen: () => LeaveCreateScreen,
      parse: { leaveUser: notByLink },
    },
    LeaveDetailScreen: {
      title: '请假详情',
      screen: () => LeaveDetailScreen,
      prefetch: ({ id = '' }) => prefetchRequest(leaveDetail, [{ leaveId: id }]),
    },
    ApplyRecordScreen: {
      title: '申请记录',
      screen: () => ApplyRecordScreen,
      parse: { firstIndex: Number, twoIndex: Number },
    },
    /** `date` is a month. */
    MonthlySummaryScreen: {
      title: '月汇总',
      screen: () => SummaryScreen,
      parse: { userType: toRole, name: asGuess },
      options: { headerTransparent: true },
    },
    BatchLeaveScreen: { title: '批量请假', screen: () => BatchLeaveScreen, parse: { classGradeVal: notByLink } },
    StudentCardScreen: { title: '学生考勤卡管理', screen: () => StudentCardScreen },
    /** `type`: 1 searches children, any other value searches staff. */
    SearchStudentScreen: {
      title: '',
      screen: () => SearchStudentScreen,
      parse: { type: Number },
      options: { headerShown: false },
    },
    ClassStudentCardScreen: {
      title: '班级考勤卡',
      screen: () => ClassStudentCardScreen,
      parse: { className: notByLink },
    },
  },
});
