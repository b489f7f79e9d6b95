import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';

/** Runs each time the user comes back to the screen from another one, not when it opens. */
export function useReturn(run: () => void) {
  const isOpening = useRef(true);
  const runNow = useEffectEvent(run);
  useFocusEffect(
    useCallback(() => {
      if (!isOpening.current) runNow();
      isOpening.current = false;
    }, []),
  );
}
