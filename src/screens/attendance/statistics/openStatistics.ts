import { push } from '#/components/navigation/navigate';
import type { DateType } from '#/screens/attendance/DayMonthSwitch';
import type { PersonCounts } from '#/screens/attendance/requests/statistics';
import type { Role } from '#/screens/attendance/requests/types';
import type { ClassInfo } from '#/services/requests/school';
import { dayToOpen } from './counts';

/** Opens the list of the people who are counted for a day or a month: of one class, or of all. */
export function openStatistics(type: Role, dateType: DateType, date: string, classInfo: Partial<ClassInfo> = {}) {
  const screen = dateType === 1 ? 'DailyStatisticsScreen' : 'MonthStatisticsScreen';
  push('AttendanceStack', { screen, params: { type, date, classInfo } });
}

/** Opens the calendar of one person in a month. */
export const openMonthOf = (type: Role, { id, name }: PersonCounts, month: string) =>
  push('AttendanceStack', {
    screen: 'PersonalDetailsScreen',
    params: { userId: id, userType: type, date: dayToOpen(month), name },
  });
