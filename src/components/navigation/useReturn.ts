import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { isCurrentRoot, useRootView, whenCurrent } from '#/kit';

/** Runs once, when the user comes back from what has just been opened above a root view. */
export function onNextReturn(run: () => void) {
  const returning = DeviceEventEmitter.addListener('user_has_returned', (isFromPage: boolean) => {
    if (!isFromPage) return; // from another app, which changes nothing about what lies above
    returning.remove();
    run();
  });
}

/**
 * Runs each time the user comes back to the screen: from another one, from a page of the host above it, from another app, or
 * to a phone that was locked; not when it opens. After the last two, `isFromPage` is false: a page of the host may still lie
 * above it.
 */
export function useReturn(run: (isFromPage: boolean) => void) {
  const screen = useContext(NavigationContext); // there is none above the screens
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
    // All root views hear of a return: one that is still covered waits for its own.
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
