import { type Role, roleOf } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, type UserState } from '#/store/userStore';
import type { Guess } from '#/utils/links';

/** Whose calendar is opened, and on which day; the user's own, on today, where nothing is said. */
export type CalendarParams = { userId: Id; userType: Role; date: string; name: string | Guess };

type Viewer = Pick<UserState, 'userRole' | 'userId' | 'userName' | 'studentId' | 'studentName'>;

/** The name is "" where a link has named the id alone. */
export type Person = { userId: Id; role: Role; name: string | Guess };

/** Whose calendar a user sees: staff that of anybody, a parent that of the child whose page it is, whoever is named. */
export function personOf(viewer: Viewer, { userId, userType, name }: Partial<CalendarParams>): Person {
  const isParent = !isStaff(viewer);
  return {
    userId: (isParent ? viewer.studentId : userId) || viewer.userId,
    role: userType ?? roleOf(viewer),
    name: (isParent && viewer.studentName) || name || (userId ? '' : viewer.userName),
  };
}
