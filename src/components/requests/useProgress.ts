import { useEffect, useEffectEvent } from 'react';
import { useInFront } from '#/components/navigation/useInFront';
import { quietly } from '#/services/pageRequests';

/** The time between two reloads, in ms. */
const PAUSE = 3000;

/**
 * Reloads data on a page every few seconds while the platform is still working on it. Failures show no message. For a list,
 * `reload` is its `refresh`, which keeps the scroll position.
 */
export function useProgress(isAtWork: boolean, reload: () => Promise<unknown>) {
  const isWatched = useInFront() && isAtWork;
  const reloadNow = useEffectEvent(() => quietly(reload));
  useEffect(() => {
    if (!isWatched) return;
    // A reload cancels the one before: on a slow connection, none would ever end.
    let isReloading = false;
    const timer = setInterval(() => {
      if (isReloading) return;
      isReloading = true;
      void reloadNow().finally(() => {
        isReloading = false;
      });
    }, PAUSE);
    return () => clearInterval(timer);
  }, [isWatched]);
}
