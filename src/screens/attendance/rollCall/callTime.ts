import dayjs from 'dayjs';

/** The earliest and the latest time for the roll call of a slot, "HH:mm:ss". */
export type Window = readonly [start: string, end: string];

/** Whether a time of that day lies in the window, compared in whole minutes. The end itself is outside. */
export function isInWindow(day: string, time: string, [start, end]: Window) {
  const minutesAfter = (limit: string) => dayjs(`${day} ${time}`).diff(`${day} ${limit}`, 'minute');
  return minutesAfter(start) >= 0 && minutesAfter(end) < 0;
}
