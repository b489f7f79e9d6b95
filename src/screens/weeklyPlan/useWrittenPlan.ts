import { useCallback, useState } from 'react';
import { useWeeklyPlanStore } from '../../store/useWeeklyPlanStore';
import { copyPlan, editPlan, type Plan } from './plan';
import { useClassPlan } from './useClassPlan';

type Written = {
  week: string;
  plan: Plan;
  saved: Plan;
  /** How many plans of other weeks have been put in its place. */
  copies: number;
};

/**
 * The plan that is being written. It stays in hand until that of another week or class has been read: it can't be saved
 * as theirs, and when they can't be read, the way back leads to what was typed.
 */
export function useWrittenPlan(startDate: string) {
  const classId = useWeeklyPlanStore((state) => state.classId);
  const week = `${classId} ${startDate}`;
  const [written, setWritten] = useState<Written>();
  const isInHand = written?.week === week;
  const stored = useClassPlan(startDate, { when: !isInHand });

  // An answer that another screen has left behind may be older than the last save.
  const isFresh = !stored.isLoading && !stored.hasFailed;
  if (!isInHand && classId !== '' && stored.data && isFresh) {
    const plan = editPlan(stored.data);
    setWritten({ week, plan, saved: plan, copies: 0 });
  }

  // A change that comes late is for the week and the class that it was made for.
  const edit = useCallback(
    (change: (now: Written) => Partial<Written>) =>
      setWritten((now) => (now?.week === week ? { ...now, ...change(now) } : now)),
    [week],
  );
  const update = useCallback((change: (plan: Plan) => Plan) => edit(({ plan }) => ({ plan: change(plan) })), [edit]);

  return {
    classId,
    stored,
    plan: isInHand ? written.plan : undefined,
    copies: written?.copies,
    isChanged: written !== undefined && written.plan !== written.saved,
    update,
    copy: (other: Plan) => edit(({ plan, copies }) => ({ plan: copyPlan(plan, other), copies: copies + 1 })),
    setSaved: (saved: Plan) => edit(() => ({ saved })),
  };
}
