import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { useReturn } from '#/components/navigation/useReturn';

const now = () => dayjs().format('YYYY-MM-DD');

/** Today as "YYYY-MM-DD", also for a page that stays open past midnight. */
export function useToday() {
  const [today, setToday] = useState(now);
  useReturn(() => setToday(now()));
  useEffect(() => {
    const midnight = dayjs(today).add(1, 'day').diff(dayjs());
    const timer = setTimeout(() => setToday(now()), midnight + 100);
    return () => clearTimeout(timer);
  }, [today]);
  return today;
}
