import { type ReactNode, useEffect, useState } from 'react';
import { Loading } from '#/components/page/Loading';
import type { RequestState } from './useRequest';

type Request = Pick<RequestState<unknown>, 'data' | 'answeredAt' | 'isLoading' | 'hasFailed'>;

/**
 * Renders its children once all `requests` have answered, so that a late answer doesn't move them under the user's finger.
 * Doesn't wait for a request that has failed or takes too long.
 */
export function WaitForRequests({ requests, children }: { requests: readonly Request[]; children: ReactNode }) {
  const isAwaited = useIsAwaited(requests);
  const [hasShown, setHasShown] = useState(false);
  if (!isAwaited && !hasShown) setHasShown(true);
  return hasShown ? children : <Loading />;
}

/**
 * For a `PagedList` or a `Loaded` below other parts of a page: it counts as loading until the `requests` of those parts have
 * answered. Once visible it stays, even while a failed request is retried.
 */
export function useWaitForRequests<Own extends RequestState<unknown>>(requests: readonly Request[], own: Own): Own {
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

/** How long to wait for other requests, in ms. */
const PATIENCE = 3000;

/** A constant, so that an empty list doesn't re-render the rows each time. */
const NONE: readonly never[] = [];
