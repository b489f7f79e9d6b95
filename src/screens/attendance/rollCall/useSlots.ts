import { useRequest } from '#/components/requests/useRequest';
import { type ClassGrade, classIdsOf } from '#/screens/attendance/filter/selection';
import { getDailyStudentList, getDailyTeacherList } from '#/screens/attendance/requests/checkIn';
import type { Role } from '#/screens/attendance/requests/types';

type Filter = {
  date: string;
  keyword?: string;
  classGrade: ClassGrade;
  /** The `checkInState` of the filter sheet. */
  status?: number;
};

/** The slots of a day with their people. Never shows a cached response, so that no roll call is based on old data. */
export function useSlots(role: Role, { classGrade, ...day }: Filter) {
  const children = useRequest(getDailyStudentList, [{ ...day, classIds: classIdsOf(classGrade) }], {
    when: role === 2,
    isUncached: true,
  });
  const staff = useRequest(getDailyTeacherList, [day], { when: role === 1, isUncached: true });
  return role === 2 ? children : staff;
}
