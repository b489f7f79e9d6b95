import dayjs from 'dayjs';
import { useState } from 'react';
import { platformTime } from './platformTime';
import { useTime } from './useTime';

const dayOf = (time: number) => dayjs(time).format('YYYY-MM-DD');

/** "YYYY-MM-DD" */
export const today = () => dayOf(platformTime());

/** The same for a page that stays open past midnight. */
export const useToday = () => useTime(dayOf);

/** The day that a page shows: the one that it was opened for or the user has chosen, else today, past midnight too. */
export function useDay(opening?: string) {
  const now = useToday();
  const [chosen, setChosen] = useState(opening);
  const choose = (day: string) => setChosen(day === now ? undefined : day);
  return [chosen || now, choose] as const;
}
