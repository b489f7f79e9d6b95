import { useRequest } from '#/components/requests/useRequest';
import { useOfClass } from '#/components/school/useOfClass';
import { userStore } from '#/store/userStore';
import { useWeeklyPlanStore } from '#/store/useWeeklyPlanStore';
import { getWeeklyPlan } from './requests';

/** The plan of a week: for a parent that of the child's class, for staff that of the chosen one. */
export function useClassPlan(startDate: string, { when = true, isEdited = false } = {}) {
  const isParent = userStore((state) => state.userRole === 1);
  const classId = useWeeklyPlanStore((state) => state.classId);
  const needsClass = !isParent && classId === '';
  const plan = useRequest(getWeeklyPlan, [{ startDate, classId }], { when: when && !needsClass, isEdited });
  return useOfClass(needsClass, plan, {});
}
