import { useEffect, useEffectEvent, useRef } from 'react';
import { useToday } from '#/services/useToday';

/** Runs at midnight while a page is open: who has checked in today has to do so again. */
export function useNewDay(run: () => void) {
  const day = useToday();
  const known = useRef(day);
  const runNow = useEffectEvent(run);
  useEffect(() => {
    if (known.current !== day) runNow();
    known.current = day;
  }, [day]);
}
