const WEEK = 7 * 24 * 60 * 60;

/** 'soon' in the last week before `endTime` (in Unix seconds), 'over' after it, else undefined. `now` is in ms. */
export function endOf(endTime: number | undefined, now: number) {
  if (!endTime) return undefined;
  const left = endTime - Math.floor(now / 1000);
  if (left < 0) return 'over';
  return left > 0 && left < WEEK ? 'soon' : undefined;
}
