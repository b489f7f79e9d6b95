import dayjs from 'dayjs';

/** From when until when a roll call for a slot may be timed, "HH:mm:ss". */
export type Window = readonly [start: string, end: string];

/** Whether the time of that day lies in the window, by whole minutes; its last minute is out of it. */
export function isInWindow(day: string, time: string, [start, end]: Window) {
  const minutesAfter = (edge: string) => dayjs(`${day} ${time}`).diff(`${day} ${edge}`, 'minute');
  return minutesAfter(start) >= 0 && minutesAfter(end) < 0;
}
