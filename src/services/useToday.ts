import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type DateInput, startDay } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import { useTime } from './useTime';

const dayOf = (time: Date | number) => dayjs(time).format('YYYY-MM-DD');

/** "YYYY-MM-DD" */
export const today = () => dayOf(platformTime());

/** The day that a page opens with: `given`, or today if that is missing or unreadable. */
export const openingDay = (given?: DateInput) => dayOf(startDay(given));

/** Today. Re-renders the component at midnight. */
export const useToday = () => useTime(dayOf);

/** The day that a page shows, and its setter. It starts with `opening`. While it is today, it moves on at midnight. */
export const useDay = (opening?: DateInput) => useCurrent(useToday(), openingDay(opening));

/** The month that a page shows, "YYYY-MM", and its setter. While it is the current month, it moves on with the time. */
export const useMonth = (opening?: string) => useCurrent(useToday().slice(0, 7), opening);

function useCurrent(now: string, opening = now) {
  const [chosen, choose] = useState(opening);
  if (chosen === now) choose(''); // back on today: from here on the page moves on at midnight again
  return [chosen || now, choose] as const;
}

/** Calls `run` when midnight passes on an open page, for example to reload data of several days. */
export function useOnNewDay(run: () => void) {
  const day = useToday();
  const known = useRef(day);
  const runNow = useEffectEvent(run);
  useEffect(() => {
    if (known.current !== day) runNow();
    known.current = day;
  }, [day]);
}

/** The time at which a page was opened, in ms, for a form to start with. Updated when midnight passes on an open page. */
export function useOpeningTime() {
  const day = useToday();
  const [opening, setOpening] = useState(() => ({ day, time: platformTime() }));
  if (opening.day !== day) setOpening({ day, time: platformTime() });
  return opening.time;
}
