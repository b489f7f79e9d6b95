import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { useReturn } from '#/components/navigation/useReturn';

/** "YYYY-MM-DD" */
export const today = () => dayjs().format('YYYY-MM-DD');

/** The same for a page that stays open past midnight. */
export function useToday() {
  const [day, setDay] = useState(today);
  useReturn(() => setDay(today()));
  useEffect(() => {
    const midnight = dayjs(day).add(1, 'day').diff(dayjs());
    const timer = setTimeout(() => setDay(today()), midnight + 100);
    return () => clearTimeout(timer);
  }, [day]);
  return day;
}

/** The day that a page shows: the one that it was opened for or the user has chosen, else today, past midnight too. */
export function useDay(opening?: string) {
  const now = useToday();
  const [chosen, setChosen] = useState(opening);
  const choose = (day: string) => setChosen(day === now ? undefined : day);
  return [chosen || now, choose] as const;
}
