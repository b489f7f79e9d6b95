import { changesTo, mergeChanges } from '#/components/requests/mergeChanges';
import { addressesIn } from '#/utils/address';
import type { PlanActivity, WeeklyPlan, WeeklyPlanForm } from './requests';

/** A week as the screens show it; `type` 0: there is nothing to show. */
export type Plan = { type: 0 | 1 | 2; days: PlanActivity[][]; pictures: string[] };

const noPlan: Plan = { type: 0, days: [], pictures: [] };

/** Two empty activities for each day. */
export const blankWeek = (): PlanActivity[][] =>
  Array.from({ length: 7 }, () => ['上午', '下午'].map((name) => ({ name, content: '' })));

/** What a class does in the week, from the platform's answer. */
export function readPlan({ id, type, content, img }: Partial<WeeklyPlan>): Plan {
  if (id && type === 1 && Array.isArray(content) && content.length > 0) return { ...noPlan, type, days: content };
  if (id && type === 2 && img) return { ...noPlan, type, pictures: addressesIn(img) };
  return noPlan;
}

/** What the editor starts from: a week without a plan, or with an empty one, as a text to fill in. */
export function editPlan(answer: Partial<WeeklyPlan>): Plan {
  const plan = readPlan(answer);
  const isText = !answer.id || answer.type === 1;
  return plan.type === 0 && isText ? { ...noPlan, type: 1, days: blankWeek() } : plan;
}

/** Whether it says anything, or shows anything where it is made of pictures. */
export const isFilled = ({ type, days, pictures }: Plan) =>
  type === 2 ? pictures.length > 0 : type === 1 && days.flat().some(({ content }) => content !== '');

/** Why a plan can't be saved yet, in words for the writer. */
export function problemOf(plan: Plan) {
  if (isFilled(plan)) return undefined;
  return plan.type === 2 ? '你还没有上传任何图片' : '你还没有填写任何活动内容';
}

/**
 * The plan as it was written, `saved` before, over what the platform has by now: others may have written other days.
 * `isContested`: they have changed the same ones.
 */
export function mergePlans(written: Plan, saved: Plan, latest: Plan) {
  const before = partsOf(saved);
  const own = changesTo(before, partsOf(written));
  // It became pictures, or was deleted, while its texts were written, or the other way round: one of the two stays.
  const isOther = ![saved.type, written.type].includes(latest.type);
  if (isOther && Object.keys(own).length > 0) return { plan: written, isContested: true };
  const { form, contested } = mergeChanges(before, own, partsOf(latest));
  const { type, pictures, ...days } = form;
  return { plan: { type, pictures, days: Object.values(days) } as Plan, isContested: contested.length > 0 };
}

/** Each day by itself. */
const partsOf = ({ days, ...rest }: Plan): Record<string, unknown> => ({ ...rest, ...days });

/** What is sent to save a plan. Texts that were written before it became pictures go along. */
export const formOf = (
  { type, days, pictures }: Plan,
  week: Pick<WeeklyPlanForm, 'classId' | 'startDate'>,
): WeeklyPlanForm => ({ ...week, type, content: days, ...(type === 2 && { img: pictures.join(',') }) });

/** Puts the plan of another week in place of what is written; texts and pictures leave each other alone. */
export const copyPlan = (plan: Plan, { type, days, pictures }: Plan): Plan =>
  type === 2 ? { ...plan, type, pictures } : { ...plan, type, days };

/** Changes between text and pictures; what was written stays for the way back. */
export const switchType = (plan: Plan): Plan =>
  plan.type === 1 ? { ...plan, type: 2 } : { ...plan, type: 1, days: plan.days.length > 0 ? plan.days : blankWeek() };

/** Changes one day; 0 is Monday. */
export const changeDay = (plan: Plan, dayIndex: number, change: (day: PlanActivity[]) => PlanActivity[]): Plan => ({
  ...plan,
  days: plan.days.map((day, index) => (index === dayIndex ? change(day) : day)),
});
