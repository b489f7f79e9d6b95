import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { type RefObject, useEffect } from 'react';
import { onBackKey } from '#/device/backKey';
import { pressOverlayBack, setCurrentRoot, useRootView } from '#/kit';
import { isRootVisible } from '#/services/analytics/bridge';
import { onBackPressed } from '#/services/host';

/** Handles Android's back key in a root view: it goes to the topmost overlay, or to the screens if there is none. */
export function useBackKey(rootTag: number, screens?: RefObject<NavigationContainerRef<ParamListBase> | null>) {
  const root = useRootView();
  useEffect(
    () =>
      onBackKey(
        () => isRootVisible(rootTag),
        () => {
          if (root) setCurrentRoot(root); // the current root view may still be one that is closing, or another tab
          if (!pressOverlayBack()) onBackPressed(screens?.current ?? undefined);
        },
      ),
    [root, rootTag, screens],
  );
}
