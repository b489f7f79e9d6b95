import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { useRootView, whenCurrent } from '#/kit';

/**
 * Runs each time the user comes back to the screen, from another one or from a page of the host above it; not when it
 * opens.
 */
export function useReturn(run: () => void) {
  const isOpening = useRef(true);
  const runNow = useEffectEvent(run);
  const root = useRootView();
  useFocusEffect(
    useCallback(() => {
      if (!isOpening.current) runNow();
      isOpening.current = false;

      // All root views hear of a return: one that is still covered waits for its own.
      let isLeft = false;
      let isWaiting = false;
      const resuming = DeviceEventEmitter.addListener('user_has_returned', () => {
        if (isWaiting) return;
        isWaiting = true;
        whenCurrent(root, () => {
          isWaiting = false;
          if (!isLeft) runNow();
        });
      });
      return () => {
        isLeft = true;
        resuming.remove();
      };
    }, [root]),
  );
}
