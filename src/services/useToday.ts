import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type DateInput, startDay } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import { useTime } from './useTime';

const dayOf = (time: Date | number) => dayjs(time).format('YYYY-MM-DD');

/** "YYYY-MM-DD" */
export const today = () => dayOf(platformTime());

/** The day that a page is opened for; today when none is given, or none that can be read. */
export const openingDay = (given?: DateInput) => dayOf(startDay(given));

/** Today, for a page that stays open past midnight. */
export const useToday = () => useTime(dayOf);

/** The day that a page shows: the one that it was opened for or the user has chosen, else today, past midnight too. */
export const useDay = (opening?: DateInput) => useCurrent(useToday(), openingDay(opening));

/** The month that a page shows, "YYYY-MM": the one that it was opened for or the user has chosen, else the current one. */
export const useMonth = (opening?: string) => useCurrent(useToday().slice(0, 7), opening);

function useCurrent(now: string, opening = now) {
  const [chosen, choose] = useState(opening);
  if (chosen === now) choose(''); // whoever has come to the present goes on with it
  return [chosen || now, choose] as const;
}

/** Runs when midnight has passed on an open page: for an answer that holds several days, and may have changed since. */
export function useNewDay(run: () => void) {
  const day = useToday();
  const known = useRef(day);
  const runNow = useEffectEvent(run);
  useEffect(() => {
    if (known.current !== day) runNow();
    known.current = day;
  }, [day]);
}

/** When a page was opened or, if it has stayed open past midnight, first stood in the new day: a form begins with it. */
export function useOpeningTime() {
  const day = useToday();
  const [opening, setOpening] = useState(() => ({ day, time: platformTime() }));
  if (opening.day !== day) setOpening({ day, time: platformTime() });
  return opening.time;
}
