import { type ReactNode, useEffect, useState } from 'react';
import { Loading } from '#/components/page/Loading';
import type { RequestState } from './useRequest';

type Request = Pick<RequestState<unknown>, 'data' | 'answeredAt' | 'isLoading' | 'hasFailed'>;

/**
 * What a late answer would push away under the user's finger: it is drawn once all `requests` have answered, and stays. One
 * that has failed, or takes too long, isn't waited for.
 */
export function Together({ requests, children }: { requests: readonly Request[]; children: ReactNode }) {
  const isAwaited = useIsAwaited(requests);
  const [isThere, setIsThere] = useState(false);
  if (!isAwaited && !isThere) setIsThere(true);
  return isThere ? children : <Loading />;
}

/**
 * For a `PagedList` or a `Loaded` that stands below other parts: it counts as loading until their `requests` have answered.
 * Once shown it stays, also while one that has failed is asked again.
 */
export function useBelow<Own extends RequestState<unknown>>(requests: readonly Request[], own: Own): Own {
  const isAwaited = useIsAwaited(requests);
  const [wasShown, setWasShown] = useState(false);
  const isShown = !isMissing(own) && (wasShown || !isAwaited);
  if (isShown !== wasShown) setWasShown(isShown);
  if (isShown || !isAwaited) return own;
  return { ...own, data: Array.isArray(own.data) ? NONE : undefined, answeredAt: 0, isLoading: true, hasFailed: false };
}

function useIsAwaited(requests: readonly Request[]) {
  const isAwaited = requests.some(isMissing);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isAwaited) return setIsLate(false);
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isAwaited]);
  return isAwaited && !isLate;
}

function isMissing({ data, answeredAt, isLoading, hasFailed }: Request) {
  const isEmpty = data === undefined || (Array.isArray(data) && data.length === 0 && answeredAt === 0);
  return isEmpty && isLoading && !hasFailed;
}

/** In ms. */
const PATIENCE = 3000;

/** One list for all drawings: a new one each time would have the rows drawn anew. */
const NONE: readonly never[] = [];
