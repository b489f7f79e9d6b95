import type { Prefetch } from '#/components/requests/useRequest';
import type { CalendarParams } from '#/screens/attendance/calendar/person';
import { prefetchCalendar } from '#/screens/attendance/calendar/questions';
import { hasPermission } from '#/services/host';
import { isStaff } from '#/store/userStore';
import { prefetchPunches } from './CheckIn';

const lists = [
  { key: 'keys1', title: '宝贝', role: 2, right: 'baby_signin' },
  { key: 'keys2', title: '老师', role: 1, right: 'teacher_signin' },
] as const;

/** The lists of punches that the user may see. */
export const checkInLists = (user: { userRole: number }) =>
  isStaff(user) ? lists.filter(({ right }) => hasPermission(right)) : [];

/** Any value of `checkInTabIndex` opens the user's own calendar. */
export type CheckInParams = CalendarParams & { checkInTabIndex: string };

/** For `prefetch` in a stack's table: the first requests of `CheckInScreen`. */
export const prefetchCheckIn =
  ({ checkInTabIndex, ...calendarParams }: Partial<CheckInParams>): Prefetch =>
  (cache, sender) => {
    const [first] = checkInTabIndex ? [] : checkInLists(sender.user);
    return (first ? prefetchPunches(first.role) : prefetchCalendar(calendarParams))(cache, sender);
  };
