import { useCallback, useState } from 'react';
import { copyPlan, editPlan, type Plan } from '#/screens/weeklyPlan/plan';
import { useClassPlan } from '#/screens/weeklyPlan/useClassPlan';
import { useWeeklyPlanStore } from '#/store/useWeeklyPlanStore';

type EditedPlan = {
  plan: Plan;
  saved: Plan;
  /** How often the plan of another week has been copied into it. */
  copies: number;
};

/**
 * The plan that is being edited. The unsaved changes of each week and class are kept while the user looks at others: so they
 * aren't lost, and can't be saved for the wrong week or class.
 */
export function usePlanEditing(startDate: string, { isUploading }: { isUploading: boolean }) {
  const classId = useWeeklyPlanStore((state) => state.classId);
  const week = `${classId} ${startDate}`;
  const [plans, setPlans] = useState<Record<string, EditedPlan>>({});
  const edited = plans[week];
  const stored = useClassPlan(startDate, { when: !edited, hold: 'page' });

  if (!edited && classId !== '' && stored.data) {
    const plan = editPlan(stored.data);
    // While pictures are uploading, all plans are kept: the pictures will belong to one of them.
    const unsaved = Object.entries(plans).filter(([, other]) => isUploading || isUnsaved(other));
    setPlans({ ...Object.fromEntries(unsaved), [week]: { plan, saved: plan, copies: 0 } });
  }

  // Bound to the week and the class, so that a late change, such as an uploaded picture, reaches the right plan.
  const edit = useCallback(
    (change: (now: EditedPlan) => Partial<EditedPlan>) =>
      setPlans((all) => (all[week] ? { ...all, [week]: { ...all[week], ...change(all[week]) } } : all)),
    [week],
  );
  const update = useCallback((change: (plan: Plan) => Plan) => edit(({ plan }) => ({ plan: change(plan) })), [edit]);

  return {
    classId,
    stored,
    plan: edited?.plan,
    /** The plan as it was last loaded or saved. */
    saved: edited?.saved,
    /** A part of the `key` of the fields: changes when they show another plan. */
    version: `${week} ${edited?.copies}`,
    isChanged: Object.values(plans).some(isUnsaved),
    /** Whether another week or class has unsaved changes. */
    isChangedElsewhere: Object.entries(plans).some(([other, now]) => other !== week && isUnsaved(now)),
    update,
    copy: (other: Plan) => edit(({ plan, copies }) => ({ plan: copyPlan(plan, other), copies: copies + 1 })),
    setSaved: (saved: Plan) => edit(() => ({ plan: saved, saved })),
  };
}

const isUnsaved = ({ plan, saved }: EditedPlan) => plan !== saved;
