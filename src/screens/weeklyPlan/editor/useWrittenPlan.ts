import { useCallback, useState } from 'react';
import { copyPlan, editPlan, type Plan } from '#/screens/weeklyPlan/plan';
import { useClassPlan } from '#/screens/weeklyPlan/useClassPlan';
import { useWeeklyPlanStore } from '#/store/useWeeklyPlanStore';

type Written = {
  plan: Plan;
  saved: Plan;
  /** How often the plan of another week has been copied into it. */
  copies: number;
};

/**
 * The plan that is being written. Keeps unsaved changes of each week and class while the user looks at others: so they aren't
 * lost, and can't be saved for the wrong week or class.
 */
export function useWrittenPlan(startDate: string, { isUploading }: { isUploading: boolean }) {
  const classId = useWeeklyPlanStore((state) => state.classId);
  const week = `${classId} ${startDate}`;
  const [inHand, setInHand] = useState<Record<string, Written>>({});
  const written = inHand[week];
  const stored = useClassPlan(startDate, { when: !written, hold: 'page' });

  if (!written && classId !== '' && stored.data) {
    const plan = editPlan(stored.data);
    // While pictures are uploading, all plans are kept: the pictures will belong to one of them.
    const unsaved = Object.entries(inHand).filter(([, other]) => isUploading || isUnsaved(other));
    setInHand({ ...Object.fromEntries(unsaved), [week]: { plan, saved: plan, copies: 0 } });
  }

  // Bound to the week and the class, so that a late change, such as an uploaded picture, reaches the right plan.
  const edit = useCallback(
    (change: (now: Written) => Partial<Written>) =>
      setInHand((all) => (all[week] ? { ...all, [week]: { ...all[week], ...change(all[week]) } } : all)),
    [week],
  );
  const update = useCallback((change: (plan: Plan) => Plan) => edit(({ plan }) => ({ plan: change(plan) })), [edit]);

  return {
    classId,
    stored,
    plan: written?.plan,
    /** The plan as it was last loaded or saved. */
    saved: written?.saved,
    /** A part of the `key` of the fields: changes when they show another plan. */
    version: `${week} ${written?.copies}`,
    isChanged: Object.values(inHand).some(isUnsaved),
    /** Whether another week or class has unsaved changes. */
    isChangedElsewhere: Object.entries(inHand).some(([other, now]) => other !== week && isUnsaved(now)),
    update,
    copy: (other: Plan) => edit(({ plan, copies }) => ({ plan: copyPlan(plan, other), copies: copies + 1 })),
    setSaved: (saved: Plan) => edit(() => ({ plan: saved, saved })),
  };
}

const isUnsaved = ({ plan, saved }: Written) => plan !== saved;
