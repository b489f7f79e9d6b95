import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// A class has one plan for a week, which is known by its Monday, "YYYY-MM-DD".

export type PlanActivity = { name: string; content: string };

export type WeeklyPlan = {
  id: Id;
  /** 1 text, 2 pictures. */
  type: number;
  /** The activities of each day, from Monday to Sunday. */
  content: PlanActivity[][];
  /** The addresses of the pictures, joined by ",". */
  img: string;
};

/** Parents ask with the class "" for that of their child. Without an `id` there is no plan. */
export const getWeeklyPlan = question(
  (params: { startDate: string; classId: Id }) => ({ url: eduUrl`/app/v1/weekPlans`, method: 'get', params }),
  (plan: Partial<WeeklyPlan> | '') => plan || {},
);

export type WeeklyPlanForm = Omit<WeeklyPlan, 'id' | 'img'> & { classId: Id; startDate: string; img?: string };

/** Writes the whole week, whether or not it had a plan. */
export const updateWeeklyPlan = (data: WeeklyPlanForm) =>
  requestClient({ url: eduUrl`/app/v1/weekPlans`, method: 'post', data });

export const deleteWeeklyPlan = (id: Id) => requestClient({ url: eduUrl`/app/v1/weekPlans/${id}`, method: 'delete' });
