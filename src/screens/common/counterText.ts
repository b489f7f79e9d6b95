import { twoDigits } from '#/utils/dates';

/** A recording's length in minutes, seconds and hundredths. */
export function counterText(ms: number) {
  const hundredths = Math.floor(ms / 10);
  return [hundredths / 6000, (hundredths / 100) % 60, hundredths % 100]
    .map((part) => twoDigits(Math.floor(part)))
    .join(':');
}
