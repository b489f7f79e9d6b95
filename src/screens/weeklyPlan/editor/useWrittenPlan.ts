import { useCallback, useState } from 'react';
import { copyPlan, editPlan, type Plan } from '#/screens/weeklyPlan/plan';
import { useClassPlan } from '#/screens/weeklyPlan/useClassPlan';
import { useWeeklyPlanStore } from '#/store/useWeeklyPlanStore';

type Written = {
  plan: Plan;
  saved: Plan;
  /** How many plans of other weeks have been put in its place. */
  copies: number;
};

/**
 * The plan that is being written. What has not been saved stays in hand while other weeks and classes are looked at:
 * it can't be saved as theirs, and the way back leads to what was typed.
 */
export function useWrittenPlan(startDate: string, { isUploading }: { isUploading: boolean }) {
  const classId = useWeeklyPlanStore((state) => state.classId);
  const week = `${classId} ${startDate}`;
  const [inHand, setInHand] = useState<Record<string, Written>>({});
  const written = inHand[week];
  const stored = useClassPlan(startDate, { when: !written, hold: 'page' });

  if (!written && classId !== '' && stored.data) {
    const plan = editPlan(stored.data);
    // Pictures that are on their way will belong to one of them.
    const unsaved = Object.entries(inHand).filter(([, other]) => isUploading || isUnsaved(other));
    setInHand({ ...Object.fromEntries(unsaved), [week]: { plan, saved: plan, copies: 0 } });
  }

  // A change that comes late is for the week and the class that it was made for.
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
    /** As the platform had it when it was read or saved last. */
    saved: written?.saved,
    /** Another text means another plan: its fields start anew. */
    version: `${week} ${written?.copies}`,
    isChanged: Object.values(inHand).some(isUnsaved),
    /** Another week or class holds something unsaved. */
    isChangedElsewhere: Object.entries(inHand).some(([other, now]) => other !== week && isUnsaved(now)),
    update,
    copy: (other: Plan) => edit(({ plan, copies }) => ({ plan: copyPlan(plan, other), copies: copies + 1 })),
    setSaved: (saved: Plan) => edit(() => ({ plan: saved, saved })),
  };
}

const isUnsaved = ({ plan, saved }: Written) => plan !== saved;
