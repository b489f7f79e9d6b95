import { jsCoreDateCreator } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import type { BabyTask } from './requests/tasks';

const units = [
  { unit: '天', length: 86400 },
  { unit: '小时', length: 3600 },
  { unit: '分钟', length: 60 },
  { unit: '秒', length: 1 },
];

/** How many seconds are left until `date`; negative after it. */
export const secondsUntil = (date: string, now = platformTime()) =>
  Math.floor(jsCoreDateCreator(date).getTime() / 1000) - Math.floor(now / 1000);

/** How many days ago `date` was, with a fraction; 0 if it is still to come. */
export const daysSince = (date: string) => Math.max(-secondsUntil(date) / 86400, 0);

/** Converts seconds to the largest unit that rounds to at least 1: 13 hours are 1 day. Returns undefined if no time is left. */
function inLargestUnit(seconds: number) {
  for (const { unit, length } of units) {
    const count = Math.round(seconds / length);
    if (count > 0) return { count, unit };
  }
}

/** Whether a task is waiting, running or ended, with a text for the time that is left until its start or its end. */
export function phaseOf({ startDate, endDate }: Pick<BabyTask, 'startDate' | 'endDate'>, now: number) {
  const toStart = secondsUntil(startDate, now);
  const toEnd = secondsUntil(endDate, now);
  if (toStart >= 0) return { name: 'waiting', text: `${countdown(toStart)}后开始` } as const;
  if (toEnd > 0) return { name: 'running', text: `${countdown(toEnd)}后截止` } as const;
  return { name: 'ended', text: '已截止' } as const;
}

/** Such as "3 天"; less than a minute counts as one minute. */
function countdown(seconds: number) {
  const { count, unit } = inLargestUnit(Math.max(seconds, 60)) ?? {};
  return `${count} ${unit}`;
}

/** Such as "3天后截止". */
export function deadline(seconds: number) {
  const left = inLargestUnit(seconds);
  return left ? `${left.count}${left.unit}后截止` : '已截止';
}
