import { useRequest } from '#/components/requests/useRequest';
import { type ClassGrade, classIdsOf } from '#/screens/attendance/filter/selection';
import { getDailyStudentList, getDailyTeacherList } from '#/screens/attendance/requests/checkIn';
import type { Role } from '#/screens/attendance/requests/types';

type Filter = {
  date: string;
  keyword: string;
  classGrade: ClassGrade;
  /** A check-in state of the filter sheet. */
  status?: number;
};

/**
 * The slots of a day with their people. There are none while they are asked for again, or when that has failed: nobody is
 * called, or given a leave, by what has changed since.
 */
export function useSlots(role: Role, { classGrade, ...day }: Filter) {
  const children = useRequest(getDailyStudentList, [{ ...day, classIds: classIdsOf(classGrade) }], {
    when: role === 2,
  });
  const staff = useRequest(getDailyTeacherList, [day], { when: role === 1 });
  const request = role === 2 ? children : staff;
  const isCurrent = !request.isLoading && !request.hasFailed;
  return { ...request, data: isCurrent ? request.data : undefined };
}
