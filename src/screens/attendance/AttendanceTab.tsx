import { featureStack } from '#/components/navigation/featureStack';
import { featureTabs } from '#/components/navigation/featureTabs';
import { isStaff, userStore } from '#/store/userStore';
import { ApplyScreen } from './applications/ApplyScreen';
import { CheckInScreen } from './checkIn/CheckInScreen';
import { prefetchCheckIn } from './checkIn/checkInLists';
import { AttendanceSetting } from './home/AttendanceSetting';
import { withPendingDot } from './home/PendingDot';
import { tabIcon } from './home/TabIcon';
import { toRole } from './requests/types';
import { StatisticsScreen } from './statistics/StatisticsScreen';

/** The home of attendance. */
export const AttendanceHome = featureTabs({
  first: 'CheckInScreen',
  tabs: {
    StatisticsScreen: {
      label: '统计',
      title: '考勤统计',
      icon: tabIcon('attendanceStatistics'),
      /** Its `tabIndex`: 0 children, 1 staff. */
      screen: () => StatisticsScreen,
      isShown: () => userStore(isStaff),
    },
    CheckInScreen: {
      label: '签到',
      title: '校园签到',
      icon: tabIcon('attendanceCheckin'),
      screen: () => CheckInScreen,
      parse: { userType: toRole },
      prefetch: prefetchCheckIn,
    },
    ApplyScreen: { label: '申请', icon: withPendingDot(tabIcon('attendanceApply')), screen: () => ApplyScreen },
    AttendanceSetting: { label: '设置', icon: tabIcon('attendanceSet'), screen: () => AttendanceSetting },
  },
});

/** The attendance home as a stack of its own. A deep link that names no known stack opens it, too. */
export const AttendanceTab = featureStack({
  messages: 'bottom',
  screens: { HomeScreen: { screen: () => AttendanceHome, prefetch: AttendanceHome.prefetch } },
});
