import { useEffect, useEffectEvent } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { useReturn } from '#/components/navigation/useReturn';
import { hideTab } from '#/services/host';

/** The host's tab bar is for the home of the feed alone: says at each showing of a page whether it stands there. */
export function useHostTab(isShown: boolean) {
  const page = usePage();
  const isFirst = useEffectEvent(page.isFirst);
  useEffect(() => {
    hideTab(!isShown, true);
    // A page of the host comes next, and nobody there asks for the tab bar.
    return isShown || !isFirst() ? undefined : () => hideTab(false, true);
  }, [isShown]);
  useReturn((isFromPage) => isFromPage && hideTab(!isShown, true)); // else a film of the host may still be on
}
