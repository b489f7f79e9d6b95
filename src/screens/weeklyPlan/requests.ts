import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// A class has one plan for a week; the week is identified by its Monday, "YYYY-MM-DD".

export type PlanActivity = { name: string; content: string };

export type WeeklyPlan = {
  id: Id;
  /** 1 text, 2 pictures. */
  type: number;
  /** The activities of each day, from Monday to Sunday. */
  content: PlanActivity[][];
  /** The URLs of the pictures, joined by ",". */
  img: string;
};

/** Parents send `classId` "" and get the plan of their child's class. An answer without `id` means that there is no plan. */
export const getWeeklyPlan = question(
  (params: { startDate: string; classId: Id }) => ({ url: eduUrl`/app/v1/weekPlans`, method: 'get', params }),
  (plan: Partial<WeeklyPlan> | '') => plan || {},
);

export type WeeklyPlanForm = Omit<WeeklyPlan, 'id' | 'img'> & { classId: Id; startDate: string; img?: string };

/** Saves the plan of a whole week; creates it if there is none. */
export const updateWeeklyPlan = (data: WeeklyPlanForm) =>
  requestClient({ url: eduUrl`/app/v1/weekPlans`, method: 'post', data });

export const deleteWeeklyPlan = (id: Id) => requestClient({ url: eduUrl`/app/v1/weekPlans/${id}`, method: 'delete' });
