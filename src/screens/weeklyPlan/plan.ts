import { changesTo, mergeChanges } from '#/components/requests/mergeChanges';
import { addressesIn } from '#/utils/address';
import type { PlanActivity, WeeklyPlan, WeeklyPlanForm } from './requests';

/** The plan of a week as the screens show it; `type` 0: there is no plan. */
export type Plan = { type: 0 | 1 | 2; days: PlanActivity[][]; pictures: string[] };

const noPlan: Plan = { type: 0, days: [], pictures: [] };

/** Two empty activities for each day. */
export const blankWeek = (): PlanActivity[][] =>
  Array.from({ length: 7 }, () => ['上午', '下午'].map((name) => ({ name, content: '' })));

/** Converts the platform's answer to a `Plan`. */
export function readPlan({ id, type, content, img }: Partial<WeeklyPlan>): Plan {
  if (id && type === 1 && Array.isArray(content) && content.length > 0) return { ...noPlan, type, days: content };
  if (id && type === 2 && img) return { ...noPlan, type, pictures: addressesIn(img) };
  return noPlan;
}

/** The plan with which the editor starts. If there is no plan, or an empty one, that is a blank text plan. */
export function editPlan(answer: Partial<WeeklyPlan>): Plan {
  const plan = readPlan(answer);
  const isText = !answer.id || answer.type === 1;
  return plan.type === 0 && isText ? { ...noPlan, type: 1, days: blankWeek() } : plan;
}

/** Whether the plan has any text or, if it consists of pictures, any picture. */
export const isFilled = ({ type, days, pictures }: Plan) =>
  type === 2 ? pictures.length > 0 : type === 1 && days.flat().some(({ content }) => content !== '');

/** Returns a message that says why the plan can't be saved yet, or undefined if it can. */
export function problemOf(plan: Plan) {
  if (isFilled(plan)) return undefined;
  return plan.type === 2 ? '你还没有上传任何图片' : '你还没有填写任何活动内容';
}

/**
 * Merges the user's changes, those between `saved` and `edited`, into the platform's latest plan: others may have changed
 * other days. `hasConflicts`: others have changed the same days.
 */
export function mergePlans(edited: Plan, saved: Plan, latest: Plan) {
  const before = partsOf(saved);
  const changes = changesTo(before, partsOf(edited));
  // Others have deleted the plan meanwhile, or changed its type: it can't be merged, so only one of the two versions stays.
  const hasOtherType = ![saved.type, edited.type].includes(latest.type);
  if (hasOtherType && Object.keys(changes).length > 0) return { plan: edited, hasConflicts: true };
  const { form, conflicts } = mergeChanges(before, changes, partsOf(latest));
  const { type, pictures, ...days } = form;
  return { plan: { type, pictures, days: Object.values(days) } as Plan, hasConflicts: conflicts.length > 0 };
}

/** Converts a plan to a record with one field for each day, so that each day can be merged. */
const partsOf = ({ days, ...rest }: Plan): Record<string, unknown> => ({ ...rest, ...days });

/** The request body to save a plan. A plan of pictures keeps the texts that were written before. */
export const formOf = (
  { type, days, pictures }: Plan,
  week: Pick<WeeklyPlanForm, 'classId' | 'startDate'>,
): WeeklyPlanForm => ({ ...week, type, content: days, ...(type === 2 && { img: pictures.join(',') }) });

/** Copies the plan of another week: replaces either the texts or the pictures, and keeps the other. */
export const copyPlan = (plan: Plan, { type, days, pictures }: Plan): Plan =>
  type === 2 ? { ...plan, type, pictures } : { ...plan, type, days };

/** Switches between text and pictures. Keeps both contents, in case the user switches back. */
export const switchType = (plan: Plan): Plan =>
  plan.type === 1 ? { ...plan, type: 2 } : { ...plan, type: 1, days: plan.days.length > 0 ? plan.days : blankWeek() };

/** Changes one day; 0 is Monday. */
export const changeDay = (plan: Plan, dayIndex: number, change: (day: PlanActivity[]) => PlanActivity[]): Plan => ({
  ...plan,
  days: plan.days.map((day, index) => (index === dayIndex ? change(day) : day)),
});
