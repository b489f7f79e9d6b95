import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { Analytics } from '#/services/analytics/Analytics';
import type { EventProperties } from '#/services/analytics/eventNames';

/** Measures how long a page is open. `describe` returns the properties of the event when the page closes. */
export function usePageTime(event: string, describe: () => EventProperties | undefined = () => undefined) {
  const end = useEffectEvent(() => Analytics.trackTimerEnd(event, describe()));
  useEffect(() => {
    Analytics.trackTimerStart(event);
    return () => end();
  }, [event]);
}

/** Measures how long a page is in front: the time that it lies below other pages doesn't count. */
export const useFocusTime = (event: string) =>
  useFocusEffect(
    useCallback(() => {
      Analytics.trackTimerStart(event);
      return () => Analytics.trackTimerEnd(event);
    }, [event]),
  );
