import { type Asker, isAdmin } from '../core/router.ts';
import { allClasses, findStaff } from './school.ts';

/** The classes that a member of staff teaches; for administrators all classes. */
export const ownClasses = (call: Asker) => {
  const { classIds } = findStaff(call.world, call.user.userInfo.teacherId);
  return allClasses(call.world).filter((one) => isAdmin(call) || classIds.includes(one.id));
};
