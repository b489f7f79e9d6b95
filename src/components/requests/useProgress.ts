import { useEffect, useEffectEvent } from 'react';
import { useInFront } from '#/components/navigation/useInFront';
import { quietly } from '#/services/pageRequests';

/** Between two questions, in ms. */
const PAUSE = 3000;

/**
 * While the platform is still at work on something that a page shows, asks for it again, so that nobody has to. Nobody
 * hears that it failed, either. For a list `reload` is its `refresh`, which keeps the place.
 */
export function useProgress(isAtWork: boolean, reload: () => Promise<unknown>) {
  const isWatched = useInFront() && isAtWork;
  const look = useEffectEvent(() => void quietly(reload));
  useEffect(() => {
    if (!isWatched) return;
    const looks = setInterval(() => look(), PAUSE);
    return () => clearInterval(looks);
  }, [isWatched]);
}
