import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { dailyRoutes } from './daily.ts';
import { recordRoutes } from './dayRecords.ts';
import { fillCardRoutes } from './fillCards.ts';
import { gateRoutes } from './gate.ts';
import { inboxRoutes } from './inbox.ts';
import { leaveRoutes } from './leaves.ts';
import { monthRoutes } from './months.ts';
import { rollCallRoutes } from './rollCalls.ts';
import { statisticRoutes } from './statistics.ts';

export const attendance: Feature = {
  home: [
    { title: '考勤', icon: 'spiral-calendar', link: stackLink('AttendanceTab') },
    { title: '考勤申请', icon: 'clipboard', link: stackLink('AttendanceStack', 'ApplyRecordScreen') },
    { title: '出入园统计', icon: 'school', link: stackLink('AttendanceStack', 'EnterLeaveScreen'), for: 'teacher' },
  ],
  walk: {
    AttendanceStack: {
      StatisticsScreen: { from: 'AttendanceTab', steps: ['统计'] },
      CheckInScreen: { from: 'AttendanceTab' },
      ApplyScreen: { from: 'AttendanceTab', steps: ['申请'] },
      AttendanceSetting: { from: 'AttendanceTab', steps: ['设置'] },
      PersonalDetailsScreen: { params: { userId: 511, userType: 2, date: '2026-12-04' } },
      BatchCheckInScreen: { params: { dateVal: '2026-12-04' } },
      SubmitRollCallScreen: { from: 'BatchCheckInScreen', steps: ['梁思琪', '下一步'] },
      ClassStudentCardScreen: { params: { classId: 101 } },
      DailyStatisticsScreen: { params: { type: 2 } },
      FillCardDetailScreen: { params: { id: 5113 } },
      LeaveCreateScreen: { as: 'father' },
      LeaveDetailScreen: { params: { id: 5112 } },
      ModifyResultsScreen: { from: 'PersonalDetailsScreen', steps: ['修改结果'] },
      MonthStatisticsScreen: { as: 'principal' },
      MonthlySummaryScreen: { params: { userId: 511, userType: 2 } },
      SearchStudentScreen: { params: { type: 1 }, steps: [{ type: '李' }] },
    },
    AttendanceTab: {
      StatisticsScreen: { as: 'principal' },
      CheckInScreen: { as: 'parent' },
    },
  },
  api: [
    dailyRoutes,
    recordRoutes,
    fillCardRoutes,
    gateRoutes,
    inboxRoutes,
    leaveRoutes,
    monthRoutes,
    rollCallRoutes,
    statisticRoutes,
  ],
};
