import { platformTime } from '#/services/platformTime';
import { jsCoreDateCreator } from '#/utils/dates';

const units = [
  { unit: '天', length: 86400 },
  { unit: '小时', length: 3600 },
  { unit: '分钟', length: 60 },
  { unit: '秒', length: 1 },
];

/** How many seconds it is until a task begins or ends; after that it is below 0. */
export const secondsUntil = (date: string, now = platformTime()) =>
  Math.floor(jsCoreDateCreator(date).getTime() / 1000) - Math.floor(now / 1000);

/** Seconds in the largest unit that they fill by half: 13 hours are one day. Nothing is left at 0. */
export function inLargestUnit(seconds: number) {
  for (const { unit, length } of units) {
    const count = Math.round(seconds / length);
    if (count > 0) return { count, unit };
  }
}

/** Such as "3天后截止". */
export function deadline(seconds: number) {
  const left = inLargestUnit(seconds);
  return left ? `${left.count}${left.unit}后截止` : '已截止';
}
