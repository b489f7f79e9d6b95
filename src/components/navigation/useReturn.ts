import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';
import { DeviceEventEmitter } from 'react-native';

/**
 * Runs each time the user comes back to the screen, from another one or from a page of the host above it; not when it
 * opens.
 */
export function useReturn(run: () => void) {
  const isOpening = useRef(true);
  const runNow = useEffectEvent(run);
  useFocusEffect(
    useCallback(() => {
      if (!isOpening.current) runNow();
      isOpening.current = false;
      const resuming = DeviceEventEmitter.addListener('user_has_returned', () => runNow());
      return () => resuming.remove();
    }, []),
  );
}
