import { useEffect, useState } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { platformTime } from '#/services/platformTime';

/** What time it is, told again each minute and on a return, for lists that count down. */
export function useMinute() {
  const [now, setNow] = useState(platformTime);
  const tell = () => setNow(platformTime());
  useReturn(tell);
  useEffect(() => {
    const timer = setInterval(() => setNow(platformTime()), 60_000);
    return () => clearInterval(timer);
  }, []);
  return now;
}
