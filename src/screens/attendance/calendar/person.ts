import { type Role, roleOf } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, type UserState } from '#/store/userStore';
import type { Guess } from '#/utils/links';

/** Whose calendar to open, and on which day. By default it is the user's own calendar, on today. */
export type CalendarParams = { userId: Id; userType: Role; date: string; name: string | Guess };

type Viewer = Pick<UserState, 'userRole' | 'userId' | 'userName' | 'studentId' | 'studentName'>;

/** `name` is "" if a link has passed only the id. */
export type Person = { userId: Id; role: Role; name: string | Guess };

/** Whose calendar to show: a parent always sees the child's, staff see that of the person who is passed, or their own. */
export function personOf(viewer: Viewer, { userId, userType = 1, name = '' }: Partial<CalendarParams>): Person {
  if (!isStaff(viewer) && viewer.studentId) return { userId: viewer.studentId, role: 2, name: viewer.studentName };
  if (isStaff(viewer) && userId) return { userId, role: userType, name };
  return { userId: viewer.userId, role: roleOf(viewer), name: viewer.userName };
}
