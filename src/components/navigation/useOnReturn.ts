import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { isCurrentRoot, useRootView, whenCurrent } from '#/kit';

/** Calls `run` once, when the user comes back from what has just been opened above a root view. */
export function onNextReturn(run: () => void) {
  const returning = DeviceEventEmitter.addListener('user_has_returned', (isFromPage: boolean) => {
    if (!isFromPage) return; // back from another app: what lies above the root view is still there
    returning.remove();
    run();
  });
}

/**
 * Calls `run` each time the user comes back to the screen: from another screen, a page of the host, another app, or a locked
 * phone; not when the screen opens. After the last two, `isFromPage` is false: a page of the host may still cover the screen.
 */
export function useOnReturn(run: (isFromPage: boolean) => void) {
  const screen = useContext(NavigationContext); // undefined outside the screens
  const root = useRootView();
  const runNow = useEffectEvent(run);

  useEffect(() => {
    let isLeft = false;
    const leaving = screen?.addListener('blur', () => {
      isLeft = true;
    });
    const returning = screen?.addListener('focus', () => {
      if (isLeft) runNow(true);
      isLeft = false;
    });
    return () => {
      leaving?.();
      returning?.();
    };
  }, [screen]);

  useEffect(() => {
    // All root views get this event: one that is still covered waits until it is in front.
    let isWaiting = false;
    let isGone = false;
    const resuming = DeviceEventEmitter.addListener('user_has_returned', (isFromPage: boolean) => {
      if (isWaiting) return;
      isWaiting = true;
      const isCovered = !isCurrentRoot(root);
      whenCurrent(root, () => {
        isWaiting = false;
        if (!isGone && screen?.isFocused() !== false) runNow(isFromPage || isCovered);
      });
    });
    return () => {
      isGone = true;
      resuming.remove();
    };
  }, [root, screen]);
}
