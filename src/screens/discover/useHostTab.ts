import { useEffect, useEffectEvent } from 'react';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { usePage } from '#/components/navigation/usePage';
import { hideTab } from '#/services/host';

/** Shows the host's tab bar on the feed's home screen and hides it on all others, each time a screen appears. */
export function useHostTab(isShown: boolean) {
  const page = usePage();
  const isFirst = useEffectEvent(page.isFirst);
  useEffect(() => {
    hideTab(!isShown, true);
    // Closing the first page reveals a page of the host, which doesn't show the tab bar by itself.
    return isShown || !isFirst() ? undefined : () => hideTab(false, true);
  }, [isShown]);
  useOnReturn((isFromPage) => isFromPage && hideTab(!isShown, true)); // otherwise a film of the host may still be on top
}
