import type { RequestOptions } from '#/components/requests/useRequest';
import { useClassRequest } from '#/components/school/useClassRequest';
import { userStore } from '#/store/userStore';
import { useWeeklyPlanStore } from '#/store/useWeeklyPlanStore';
import { getWeeklyPlan } from './requests';

/** The plan of a week: for parents, of their child's class; for staff, of the chosen class. */
export function useClassPlan(startDate: string, { when, hold }: Pick<RequestOptions, 'when' | 'hold'> = {}) {
  const isParent = userStore((state) => state.userRole === 1);
  const classId = useWeeklyPlanStore((state) => state.classId);
  const needsClass = !isParent && classId === '';
  return useClassRequest(getWeeklyPlan, [{ startDate, classId }], { needsClass, none: {}, when, hold });
}
