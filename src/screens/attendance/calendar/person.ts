import { type Role, roleOf } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, type UserState } from '#/store/userStore';
import type { Guess } from '#/utils/links';

/** Whose calendar to open, and on which day. By default it is the user's own calendar, on today. */
export type CalendarParams = { userId: Id; userType: Role; date: string; name: string | Guess };

type Viewer = Pick<UserState, 'userRole' | 'userId' | 'userName' | 'studentId' | 'studentName'>;

/** `name` is "" if a link has passed only the id. */
export type Person = { userId: Id; role: Role; name: string | Guess };

/** Whose calendar to show: staff can open anybody's, a parent always sees the child's, whoever is passed. */
export function personOf(viewer: Viewer, { userId, userType, name }: Partial<CalendarParams>): Person {
  const isParent = !isStaff(viewer);
  return {
    userId: (isParent ? viewer.studentId : userId) || viewer.userId,
    role: (!isParent && userId && userType) || roleOf(viewer), // a link's type is only for the person whom it names
    name: (isParent && viewer.studentName) || name || (userId ? '' : viewer.userName),
  };
}
