/** Whole seconds in the units of a countdown, the largest first. */
export const timeLeft = (seconds: number) =>
  [
    [Math.floor(seconds / 86_400), '天'],
    [Math.floor(seconds / 3600) % 24, '小时'],
    [Math.floor(seconds / 60) % 60, '分钟'],
    [seconds % 60, '秒'],
  ] as const;
