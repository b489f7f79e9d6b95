import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTime } from '#/services/useTime';

/** Runs at midnight while a page is open: who has checked in today has to do so again. */
export function useNewDay(run: () => void) {
  const day = useTime((now) => dayjs(now).format('YYYY-MM-DD'));
  const known = useRef(day);
  const runNow = useEffectEvent(run);
  useEffect(() => {
    if (known.current !== day) runNow();
    known.current = day;
  }, [day]);
}
