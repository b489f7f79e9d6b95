import { question } from '#/services/question';
import { eduUrl } from '#/services/serviceAddresses';

export type ActivityInfo = {
  periodName?: string;
  /** The time until which one can join, as a text. */
  activityStartTime?: string;
  /** 1 while an activity runs. */
  isBegin?: number;
};

export const activityInfo = question(
  () => ({ url: eduUrl`/app/v1/point/activitys-detail`, method: 'get' }),
  (activity: ActivityInfo) => activity,
);
