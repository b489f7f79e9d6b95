import type { PointTask } from '#/screens/point/requests';

export type LadderStep = {
  /** Counted from 1. */
  number: number;
  /** Already earned today. */
  isGet: boolean;
  /** Next to be earned. */
  current: boolean;
};

/** The "ladder" is the task "video": up to ten videos a day, each with its own number of flowers. Earned steps come first. */
export const ladderOf = (task?: Pick<PointTask, 'numbUse' | 'numbBalance'>): LadderStep[] =>
  Array.from({ length: task ? task.numbUse + task.numbBalance : 0 }, (_, step) => ({
    number: step + 1,
    isGet: step < (task?.numbUse ?? 0),
    current: step === task?.numbUse,
  }));

/** From this amount on, the text congratulates the user. */
const LARGE = 16;

/** The amount that the next video earns, with the texts around it; undefined if there is no next step. */
export function rewardTextOf(steps: readonly LadderStep[], amounts: readonly number[]) {
  const next = steps.findIndex(({ current }) => current);
  const amount = amounts[next];
  if (amount === undefined) return undefined;
  if (amount >= LARGE) return { before: '恭喜解锁大额奖励,看视频得', amount, after: '朵小红花' };
  return { before: '本次可领', amount, after: `朵小红花,再看${(next + 1) % 3 === 0 ? 1 : 2}次可领大额奖励` };
}

/** The 1st, 4th, 7th and 10th step are the large ones. */
export const isLargeStep = ({ number }: LadderStep) => number % 3 === 1;
