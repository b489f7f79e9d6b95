import { twoDigits } from './dates';

/** 65 is "01:05", 3725 is "01:02:05". */
export function toHHMMSS(seconds: number) {
  const hours = Math.floor(seconds / 3600);
  const parts = [Math.floor(seconds / 60) % 60, Math.floor(seconds) % 60];
  return (hours > 0 ? [hours, ...parts] : parts).map(twoDigits).join(':');
}
