import { push } from '#/components/navigation/navigate';
import type { ClassInfo } from '#/screens/attendance/AttendanceStack';
import type { Role } from '#/screens/attendance/requests/types';
import type { DateType } from '#/screens/attendance/tabs/DayMonthSwitch';

/** Opens the people behind the counts of a day or a month: of one class, or all of them. */
export function openStatistics(type: Role, dateType: DateType, date: string, classInfo: Partial<ClassInfo> = {}) {
  const screen = dateType === 1 ? 'DailyStatisticsScreen' : 'MonthStatisticsScreen';
  push('AttendanceStack', { screen, params: { type, date, classInfo } });
}
