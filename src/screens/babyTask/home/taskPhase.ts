import type { PublishedTask } from '#/screens/babyTask/requests/tasks';
import { inLargestUnit, secondsUntil } from '#/screens/babyTask/timeLeft';

/** Whether a task still waits for its start, and what is left until that or until its end, in words. */
export function phaseOf({ startDate, endDate }: Pick<PublishedTask, 'startDate' | 'endDate'>, now: number) {
  const toStart = secondsUntil(startDate, now);
  const toEnd = secondsUntil(endDate, now);
  if (toStart >= 0) return { name: 'waiting', text: `${countdown(toStart)}后开始` } as const;
  if (toEnd > 0) return { name: 'running', text: `${countdown(toEnd)}后截止` } as const;
  return { name: 'ended', text: '已截止' } as const;
}

/** Such as "3 天"; less than a minute is one. */
function countdown(seconds: number) {
  const { count, unit } = inLargestUnit(Math.max(seconds, 60)) ?? {};
  return `${count} ${unit}`;
}
