import { useRequest } from '#/components/requests/useRequest';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import { userStore } from '#/store/userStore';
import { useWeeklyPlanStore } from '#/store/useWeeklyPlanStore';
import { getWeeklyPlan, type WeeklyPlan } from './requests';

/** The plan of a week: for a parent that of the child's class, for staff that of the chosen one. */
export function useClassPlan(startDate: string, { when = true, isEdited = false } = {}) {
  const isParent = userStore((state) => state.userRole === 1);
  const classId = useWeeklyPlanStore((state) => state.classId);
  const needsClass = !isParent && classId === '';
  const plan = useRequest(getWeeklyPlan, [{ startDate, classId }], { when: when && !needsClass, isEdited });

  // The header chooses the first class as soon as it is known; where there is none, there is no plan.
  const classes = useGradeClasses(false, { when: needsClass });
  const firstClass = classes.data?.children?.[0]?.children?.[0];
  const noPlan: Partial<WeeklyPlan> = {};
  return needsClass ? { ...classes, data: classes.data && !firstClass ? noPlan : undefined } : plan;
}
