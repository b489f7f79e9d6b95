import { useEffect } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { hideTab } from '#/services/host';

/** The host's tab bar is for the home of the feed alone: says at each showing of a page whether it stands there. */
export function useHostTab(isShown: boolean) {
  useEffect(() => hideTab(!isShown, true), [isShown]);
  useReturn(() => hideTab(!isShown, true));
}
