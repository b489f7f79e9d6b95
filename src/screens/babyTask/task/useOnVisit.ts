import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';

/**
 * Calls `run` each time the user opens a task's page or comes back to it, once the task has been reloaded. `isFresh`: whether
 * the task has just been loaded, and isn't the cached one from an earlier visit. Later reloads, as after a pull, don't call it.
 */
export function useOnVisit(isFresh: boolean, run: () => void) {
  const isDue = useRef(false);
  useFocusEffect(
    useCallback(() => {
      isDue.current = true;
      return () => {
        isDue.current = false;
      };
    }, []),
  );
  const onVisit = useEffectEvent(() => {
    if (isDue.current) run();
    isDue.current = false;
  });
  useEffect(() => {
    if (isFresh) onVisit();
  }, [isFresh]);
}
