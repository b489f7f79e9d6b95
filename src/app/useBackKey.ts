import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { type RefObject, useEffect } from 'react';
import { onBackKey } from '#/device/backKey';
import { pressOverlayBack, touchRoot, useRootView } from '#/kit';
import { isRootVisible } from '#/services/analytics/bridge';
import { onBackPressed } from '#/services/host';

/** Lets Android's back key go back in a root view: first in what lies above its screens, then in these. */
export function useBackKey(rootTag: number, screens?: RefObject<NavigationContainerRef<ParamListBase> | null>) {
  const root = useRootView();
  useEffect(
    () =>
      onBackKey(
        () => isRootVisible(rootTag),
        () => {
          if (root) touchRoot(root); // one that is closing, or another tab, may still be the current one
          if (!pressOverlayBack()) onBackPressed(screens?.current ?? undefined);
        },
      ),
    [root, rootTag, screens],
  );
}
